/** Describes a failed request. The REST client and the engine client reject with these fields, and add their own. */
export interface RequestFailure {
  /** True if the server may have carried out the request. */
  isLost: boolean;
  /** True if the server couldn't be reached or didn't respond. */
  isUnanswered: boolean;
}

/** Failure of a request that was never sent, because the server can't be reached. */
export const UNREACHABLE: RequestFailure = { isLost: false, isUnanswered: true };
