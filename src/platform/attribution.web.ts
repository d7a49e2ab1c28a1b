/**
 * Accepts the attribution calls in browsers without reporting anything.
 */
export const attribution = {
  start: (_apiKey: string, _secret: string): void => {},
  event: (_name: string): void => {},
  setUser: (_id: string | null): void => {},
};
