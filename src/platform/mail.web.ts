import { openUrl } from './open_url';

export const composeMail = (recipient: string): Promise<void> => openUrl(`mailto:${recipient}`);

/** Does nothing: browsers can't open an email inbox. */
export const openInbox = async (): Promise<void> => undefined;
