/**
 * Does nothing in browsers, where both functions resolve at once.
 */
export const preventScreenCapture = async (): Promise<void> => undefined;
export const allowScreenCapture = async (): Promise<void> => undefined;
