/**
 * Accepts the analytics calls in browsers without sending any statistics.
 */
export const analytics = {
  event: async (_name: string): Promise<void> => undefined,
  screen: async (_name: string): Promise<void> => undefined,
  setUser: async (_id: string | null): Promise<void> => undefined,
};
