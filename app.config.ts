import type { ExpoConfig } from 'expo/config';
import type { SettingName } from './src/platform/settings';

// Expo reads this file before it reads `.env`. What the environment already holds wins.
try {
  process.loadEnvFile();
} catch {
  // there is no such file
}
const { env } = process;

/** The build settings, described in `.env.example`. `metro.config.js` hands them to the bundle. */
const settings: Record<SettingName, string | undefined> = {
  ENV: env.ENV,
  API_URL: env.API_URL,
  ALPHA_POINT_WS_HOST: env.ALPHA_POINT_WS_HOST,
  ORIGIN_URL: env.ORIGIN_URL,
  CHART_PAGE_ORIGIN: env.CHART_PAGE_ORIGIN,
  CDN_TEMPLATES_URL: env.CDN_TEMPLATES_URL,
  SIGNUP_SECURITY_URL: env.SIGNUP_SECURITY_URL,
  RECAPTCHA_PUBLIC_KEY: env.RECAPTCHA_PUBLIC_KEY,
  PLACES_API_KEY: env.PLACES_API_KEY,
  SUMSUB_API_URL: env.SUMSUB_API_URL,
  SINGULAR_API_KEY: env.SINGULAR_API_KEY,
  SINGULAR_SECRET: env.SINGULAR_SECRET,
  SARDINE_CLIENT_ID: env.SARDINE_CLIENT_ID,
  SENTRY_DSN: env.SENTRY_DSN,
  PAYEE_INTERAC_EMAIL: env.PAYEE_INTERAC_EMAIL,
  PAYEE_BANK_NAME: env.PAYEE_BANK_NAME,
  PAYEE_INSTITUTION_NUMBER: env.PAYEE_INSTITUTION_NUMBER,
  PAYEE_TRANSIT_NUMBER: env.PAYEE_TRANSIT_NUMBER,
  PAYEE_SWIFT_CODE: env.PAYEE_SWIFT_CODE,
  PAYEE_ACCOUNT_CAD: env.PAYEE_ACCOUNT_CAD,
  PAYEE_ACCOUNT_OTHER: env.PAYEE_ACCOUNT_OTHER,
};

/** The host whose links open the app; it must serve the two association files. */
const linkHost = env.LINK_HOST || 'link.qova.example';

const PICTURES = './src/assets/app';
const TYPEFACE = ['Light', 'Regular', 'Medium', 'SemiBold', 'Bold'];
const DARK = '#1A1D3F';

const config: ExpoConfig = {
  name: 'QOVA',
  slug: 'qova',
  scheme: 'qova',
  version: '1.0.0',
  // "portrait" would take landscape, and with it the full-screen chart, out of the iOS project. Code locks it.
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: `${PICTURES}/icon.png`,
  ios: {
    bundleIdentifier: 'app.qova',
    googleServicesFile: './firebase/GoogleService-Info.plist',
    associatedDomains: [`applinks:${linkHost}`],
    infoPlist: {
      NSUserTrackingUsageDescription: 'Tells us which invitation brought you here.',
      LSApplicationQueriesSchemes: ['message'],
    },
  },
  android: {
    package: 'app.qova',
    googleServicesFile: './firebase/google-services.json',
    adaptiveIcon: { foregroundImage: `${PICTURES}/adaptive_icon.png`, backgroundColor: DARK },
    permissions: ['POST_NOTIFICATIONS'],
    blockedPermissions: ['android.permission.RECORD_AUDIO'],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkHost }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: `${PICTURES}/favicon.png` },
  plugins: [
    [
      'expo-build-properties',
      {
        ios: { useFrameworks: 'dynamic' },
        android: { extraMavenRepos: ['https://maven.sumsub.com/repository/maven-releases/'] },
      },
    ],
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    './plugins/sumsub',
    'singular-react-native',
    ['@sentry/react-native/expo', { organization: 'qova', project: 'app' }],
    // no colour and no channel here: Firebase's manifest sets both, and two values break the build
    ['expo-notifications', { icon: `${PICTURES}/notification.png` }],
    ['expo-splash-screen', { image: `${PICTURES}/splash.png`, imageWidth: 160, backgroundColor: DARK }],
    ['expo-font', { fonts: TYPEFACE.map((face) => `./src/assets/fonts/Inter-${face}.ttf`) }],
    'expo-screen-orientation',
    'expo-secure-store',
    '@react-native-community/datetimepicker',
    ['expo-local-authentication', { faceIDPermission: 'Sign in and confirm orders with Face ID.' }],
    [
      'expo-camera',
      { cameraPermission: 'Scan address codes.', microphonePermission: false, recordAudioAndroid: false },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose a picture to send.',
        cameraPermission: 'Take a picture to send.',
        microphonePermission: false,
      },
    ],
  ],
  extra: settings,
};

export default config;
