import type { Mail, World } from './types';

/** Stores an email, which tests can read with the `mails` control, and prints it in the terminal. Sends nothing. */
export function sendMail(world: World, mail: Omit<Mail, 'at'>) {
  world.mails.push({ ...mail, at: world.now() });
  world.log(`Mail to ${mail.to}: ${mail.subject}${mail.code ? ` (code ${mail.code})` : ''}\n  ${mail.text}`);
}
