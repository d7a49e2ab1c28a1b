/**
 * Does nothing in browsers, where both functions resolve at once.
 */
export const openSettings = async (): Promise<void> => undefined;
export const openNotificationSettings = async (): Promise<void> => undefined;
