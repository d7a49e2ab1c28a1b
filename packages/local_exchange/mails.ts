import type { Mail, World } from './types';

/** Stores a mail for the `mails` control and prints it. Nothing is really sent. */
export function sendMail(world: World, mail: Omit<Mail, 'at'>) {
  world.mails.push({ ...mail, at: world.now() });
  world.log(`Mail to ${mail.to}: ${mail.subject}${mail.code ? ` (code ${mail.code})` : ''}\n  ${mail.text}`);
}
