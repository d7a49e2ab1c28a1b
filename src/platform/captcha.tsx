import { StyleSheet } from 'react-native';
import { NoCaptcha } from './no_captcha';
import { WebView } from './web_view';

export interface CaptchaProps {
  /** The web origin for which the site key was issued. */
  origin: string;
  siteKey: string;
  action: string;
  onToken: (token: string) => void;
}

const page = (siteKey: string, action: string) => `
<script src="https://www.google.com/recaptcha/api.js?render=${encodeURIComponent(siteKey)}"></script>
<script>
  grecaptcha.ready(() =>
    grecaptcha
      .execute(${JSON.stringify(siteKey)}, { action: ${JSON.stringify(action)} })
      .then((token) => window.ReactNativeWebView.postMessage(token)),
  );
</script>`;

/** An invisible view that hands over one token. Mount it anew, by its `key`, for the next. */
export function Captcha({ origin, siteKey, action, onToken }: CaptchaProps) {
  if (!siteKey) return <NoCaptcha onToken={onToken} />;
  return (
    <WebView
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      onMessage={(event) => onToken(event.nativeEvent.data)}
      originWhitelist={['*']}
      source={{ html: page(siteKey, action), baseUrl: origin }}
      style={styles.hidden}
    />
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0 } });
