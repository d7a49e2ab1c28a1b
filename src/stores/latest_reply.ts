/**
 * For a reading that may be asked for again before its reply has come: a reply counts unless that of a later request
 * has been applied. The later one may fail, or be overtaken itself.
 */
export class LatestReply {
  private asked = 0;
  private applied = 0;

  /** Call it with the request, and what it gives with the reply: true says that the reply counts, and is to be applied. */
  startRequest(): () => boolean {
    this.asked += 1;
    const number = this.asked;
    return () => {
      if (number <= this.applied) return false;
      this.applied = number;
      return true;
    };
  }

  /** What was asked so far concerns nobody any more. */
  ignorePending() {
    this.applied = this.asked;
  }
}
