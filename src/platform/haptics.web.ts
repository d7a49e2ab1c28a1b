/**
 * Resolves at once without a vibration, so callers can await it.
 */
export const tapLightly = async (): Promise<void> => undefined;
