import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import { Captcha } from '@/platform/captcha';
import { useStores } from '@/stores/context';

const REMOUNT_MS = 100;

/** Hidden view that creates the tokens for `getCaptcha`. Each request mounts a new view, which creates a new token. */
export const CaptchaHost = observer(() => {
  const { updatingCaptchaCount, setCaptcha } = useStores().authStore;
  const [mounted, setMounted] = useState(0);

  useEffect(() => {
    const timer = setTimeout(() => setMounted(updatingCaptchaCount), REMOUNT_MS);
    return () => clearTimeout(timer);
  }, [updatingCaptchaCount]);

  if (mounted !== updatingCaptchaCount) return null;
  return (
    <Captcha
      key={mounted}
      origin={QOVA_CONFIG.originUrl}
      siteKey={QOVA_CONFIG.recaptchaPublicKey}
      action="SignIn"
      onToken={(token) => token && setCaptcha(token)}
    />
  );
});
