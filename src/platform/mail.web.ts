import { openUrl } from './open_url';

export const composeMail = (recipient: string): Promise<void> => openUrl(`mailto:${recipient}`);

/** A browser knows of no e-mail app. */
export const openInbox = async (): Promise<void> => undefined;
