import type { Mail, World } from './types';

/** Nothing leaves the machine: mails are kept for whoever asks, and printed where the exchange was started. */
export function sendMail(world: World, mail: Omit<Mail, 'at'>) {
  world.mails.push({ ...mail, at: world.now() });
  world.log(`Mail to ${mail.to}: ${mail.subject}${mail.code ? ` (code ${mail.code})` : ''}\n  ${mail.text}`);
}
