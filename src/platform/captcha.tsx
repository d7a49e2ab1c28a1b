import { StyleSheet } from 'react-native';
import { NoCaptcha } from './no_captcha';
import { WebView } from './web_view';

export interface CaptchaProps {
  /** Website for which the captcha's site key was issued, such as "https://example.com". */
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

/** Requests one captcha token in an invisible web view. To request a second token, change the component's `key`. */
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
