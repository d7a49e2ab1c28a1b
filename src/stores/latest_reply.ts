/**
 * Recognises outdated replies to a request that is sent repeatedly. A reply becomes outdated when the reply to a later
 * request has been applied. Until then, the earlier reply is useful, because the later request may fail.
 */
export class LatestReply {
  private sent = 0;
  private applied = 0;

  /**
   * Call this when sending a request, and the returned function when its reply arrives. That function returns true if
   * the reply must be applied, and false if it is outdated.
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

  /** Makes the replies to all pending requests outdated. */
  ignorePending() {
    this.applied = this.sent;
  }
}
