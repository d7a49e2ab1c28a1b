import type { ExpoConfig } from 'expo/config';
import type { SettingName } from './src/platform/settings';

/**
 * Loads the settings in `.env`, because Expo loads them only after it has evaluated `app.config.ts`. Environment
 * variables that are already set have priority.
 */
try {
  process.loadEnvFile();
} catch {
  // Ignore a missing `.env` file, because the settings can also be environment variables.
}
const { env } = process;

/** Build settings, which `.env.example` describes. `metro.config.js` passes them to the app's bundle. */
const settings: Record<SettingName, string | undefined> = {
  APP_ENV: env.APP_ENV,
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

/**
 * Host name of the links that open the app. This host must serve two association files, which docs/release.md
 * describes.
 */
const linkHost = env.LINK_HOST || 'link.qova.example';

/** Build number. The app stores require a higher number for each upload. */
const buildNumber = Number(env.BUILD_NUMBER || 1);
if (!Number.isSafeInteger(buildNumber) || buildNumber < 1)
  throw new Error(`BUILD_NUMBER has to be a whole number, not "${env.BUILD_NUMBER}"`);

const PICTURES = './src/assets/app';
const TYPEFACE = ['Light', 'Regular', 'Medium', 'SemiBold', 'Bold'];
const DARK = '#1A1D3F';

const config: ExpoConfig = {
  name: 'QOVA',
  slug: 'qova',
  scheme: 'qova',
  version: '1.0.0',
  // Allows all orientations in the iOS project, because the full-screen chart needs landscape. The app itself locks the
  // orientation of all other screens.
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: `${PICTURES}/icon.png`,
  ios: {
    bundleIdentifier: 'app.qova',
    googleServicesFile: './firebase/GoogleService-Info.plist',
    associatedDomains: [`applinks:${linkHost}`],
    buildNumber: String(buildNumber),
    // The app uses encryption only for its connections, which is exempt from export rules.
    config: { usesNonExemptEncryption: false },
    // The reasons that iOS shows when the app requests a permission. Without a reason, iOS terminates the app. The
    // identity check can request most of these permissions.
    infoPlist: {
      NSCameraUsageDescription: 'Scan address codes, and take pictures of you and your identity documents.',
      NSLocationWhenInUseUsageDescription: 'Confirms where you are while your identity is checked.',
      NSMicrophoneUsageDescription: 'Records your voice when a video confirms your identity.',
      NSMotionUsageDescription: 'Turns the chart with your phone.',
      NSPhotoLibraryUsageDescription: 'Choose a picture or a document to send.',
      LSApplicationQueriesSchemes: ['message'],
    },
  },
  android: {
    package: 'app.qova',
    versionCode: buildNumber,
    googleServicesFile: './firebase/google-services.json',
    adaptiveIcon: { foregroundImage: `${PICTURES}/adaptive_icon.png`, backgroundColor: DARK },
    permissions: ['POST_NOTIFICATIONS'],
    // Removes the permission to draw over other apps. Expo's template for Android apps requests it, but this app
    // doesn't need it.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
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
    './plugins/maven_groups',
    './plugins/fresh_bundle',
    './plugins/android_signing',
    'singular-react-native',
    ['@sentry/react-native/expo', { organization: 'qova', project: 'app' }],
    // Don't set a colour or channel for notifications here. Firebase's manifest already contains both, and setting them
    // twice breaks the build.
    ['expo-notifications', { icon: `${PICTURES}/notification.png` }],
    ['expo-splash-screen', { image: `${PICTURES}/splash.png`, imageWidth: 160, backgroundColor: DARK }],
    ['expo-font', { fonts: TYPEFACE.map((face) => `./src/assets/fonts/Inter-${face}.ttf`) }],
    // The iOS app starts upright, however the user holds the phone. On Android, `useUprightWindow` turns the window.
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    'expo-secure-store',
    '@react-native-community/datetimepicker',
    ['expo-local-authentication', { faceIDPermission: 'Sign in and confirm orders with Face ID.' }],
    'expo-camera',
    'expo-image-picker',
  ],
  extra: settings,
};

export default config;
