/*
 * Renders `NoCaptcha` in browsers and passes on only `onToken`; the other props have no effect
 * here.
 */
import { NoCaptcha } from './no_captcha';

export interface CaptchaProps {
  origin: string;
  siteKey: string;
  action: string;
  onToken: (token: string) => void;
}

export const Captcha = ({ onToken }: CaptchaProps) => <NoCaptcha onToken={onToken} />;
