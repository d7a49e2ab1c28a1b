import type { EngineMethod } from '@/config/alphapoint_config';
import type { EngineRequest } from './engine_request';

/** Requests that wait for a connection to the engine. */
export class WaitingRequests {
  /** Oldest first. */
  private requests: EngineRequest[] = [];

  get length() {
    return this.requests.length;
  }

  /**
   * Adds a request and returns its reply. If an equal request is already waiting, both share one reply. Otherwise,
   * requests that screens repeat during an outage would all be sent at its end.
   */
  add(request: EngineRequest): Promise<unknown> {
    const waiting = this.requests.find((one) => one.isEqual(request));
    if (!waiting) this.requests.push(request);
    return (waiting ?? request).reply;
  }

  /** Drops requests that are no longer wanted, and rejects those that belong to a sign-in before `signIn`. */
  dropStale(signIn: number) {
    const isStale = (request: EngineRequest) => request.signIn !== 0 && request.signIn !== signIn;
    const wanted = this.requests.filter((request) => request.mayWait());
    this.requests = wanted.filter((request) => !isStale(request));
    for (const request of wanted) if (isStale(request)) request.giveUp();
  }

  /** Removes and returns the oldest request, or the oldest one for `method`. */
  take(method?: EngineMethod): EngineRequest | undefined {
    const next = this.requests.find((request) => !method || request.method === method);
    this.requests = this.requests.filter((request) => request !== next);
    return next;
  }
}
