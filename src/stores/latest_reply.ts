/**
 * Recognises outdated replies to a request that is sent repeatedly. A reply becomes outdated when the reply to a later
 * request has been applied. Until then, the earlier reply is useful, because the later request may fail.
 */
export class LatestReply {
  private sent = 0;
  private applied = 0;

  /**
   * Call this when sending a request. When the reply arrives, call the returned function, which returns false if the
   * reply is outdated.
   */
  startRequest(): () => boolean {
    this.sent += 1;
    const number = this.sent;
    return () => {
      if (number <= this.applied) return false;
      this.applied = number;
      return true;
    };
  }

  /** Ignores the replies to all pending requests. */
  ignorePending() {
    this.applied = this.sent;
  }
}
