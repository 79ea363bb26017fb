import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withGradleProperties,
} from 'expo/config-plugins';
import version from './src/core/config/version.json';
import permissionTexts from './src/i18n/permissionTexts.json';

const environment = process.env;

/** The stores refuse a build whose number is not above that of the last one. */
const BUILD_NUMBER = environment.BUILD_NUMBER || '1';

/** These libraries' native parts need their keys at build time. A library without a key stays out of the build. */
const kitPlugins: NonNullable<ExpoConfig['plugins']> = [];
if (environment.EXPO_PUBLIC_ONESIGNAL_APP_ID) {
  kitPlugins.push([
    'onesignal-expo-plugin',
    {
      // Xcode changes this to "production" in a build for the store.
      mode: 'development',
      // The same as the app's.
      iPhoneDeploymentTarget: '16.4',
      // Without this icon, Android shows the push service's bell.
      smallIcons: ['./assets/push-icon.png'],
      // The store would ask what the library's part for locations is used for.
      disableLocation: true,
    },
  ]);
}
if (environment.EXPO_PUBLIC_IOS_CLIENT_KEY) {
  // Google leads back to the app by its key in reverse: "com.googleusercontent.apps.7-abc" for
  // "7-abc.apps.googleusercontent.com".
  const iosUrlScheme = environment.EXPO_PUBLIC_IOS_CLIENT_KEY.split('.').reverse().join('.');
  kitPlugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
}
if (environment.EXPO_PUBLIC_FACEBOOK_APP_ID && environment.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN) {
  kitPlugins.push([
    'react-native-fbsdk-next',
    {
      appID: environment.EXPO_PUBLIC_FACEBOOK_APP_ID,
      clientToken: environment.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN,
      displayName: 'Halvorn One',
      scheme: `fb${environment.EXPO_PUBLIC_FACEBOOK_APP_ID}`,
    },
  ]);
}

const config: ExpoConfig = {
  name: 'Halvorn One',
  slug: 'runvik',
  scheme: 'runvik',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  icon: './assets/icon.png',
  locales: Object.fromEntries(Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }])),
  ios: {
    bundleIdentifier: environment.IOS_BUNDLE_IDENTIFIER || 'com.example.runvik',
    buildNumber: BUILD_NUMBER,
    appStoreUrl: environment.IOS_APP_STORE_URL || undefined,
    appleTeamId: environment.IOS_TEAM_ID || undefined,
    supportsTablet: false,
    usesAppleSignIn: true,
    infoPlist: {
      ...permissionTexts.en,
      // The kinds of links for which the app may ask whether another app opens them. The e-mail plugin adds those
      // of all mail apps except "szn-email".
      LSApplicationQueriesSchemes: ['https', 'mailto', 'tel', 'sms', 'szn-email'],
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
    },
  },
  android: {
    package: environment.ANDROID_PACKAGE || 'com.example.runvik',
    versionCode: Number(BUILD_NUMBER),
    playStoreUrl: environment.ANDROID_PLAY_STORE_URL || undefined,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#000000' },
    // AD_ID comes with the Facebook library, which would use it for advertising.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW', 'com.google.android.gms.permission.AD_ID'],
    permissions: [
      'android.permission.BLUETOOTH_SCAN',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.ACCESS_COARSE_LOCATION',
      'android.permission.ACCESS_FINE_LOCATION',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ['expo-secure-store', { faceIDPermission: false }],
    // Only for iOS: Android's settings would then offer a language too, which the app's own setting overrules.
    ['expo-localization', { supportedLocales: { ios: Object.keys(permissionTexts) } }],
    'expo-font',
    'expo-apple-authentication',
    'react-native-email-link',
    [
      'expo-splash-screen',
      {
        backgroundColor: '#000000',
        image: './ui-components/src/images/logoVertical.png',
        imageWidth: 290,
        // Android shows only a circle of the picture, so this one has a wider margin.
        android: { image: './assets/adaptive-icon.png', imageWidth: 288 },
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: permissionTexts.en.NSPhotoLibraryUsageDescription,
        cameraPermission: permissionTexts.en.NSCameraUsageDescription,
        microphonePermission: false,
      },
    ],
    ...kitPlugins,
  ],
  experiments: { reactCompiler: true },
};

/** By default Android's key-value store holds 6 MB, which the cached answers of a month fill. */
const STORE_LIMIT_MB = '60';

const withLargeStore = (app: ExpoConfig) =>
  withGradleProperties(app, (android) => {
    const key = 'AsyncStorage_db_size_in_MB';
    android.modResults = android.modResults.filter((line) => line.type !== 'property' || line.key !== key);
    android.modResults.push({ type: 'property', key, value: STORE_LIMIT_MB });
    return android;
  });

/** Up to Android 11, an app needs these other permissions to use Bluetooth. */
const withOldBluetooth = (app: ExpoConfig) =>
  withAndroidManifest(app, (android) => {
    const { manifest } = android.modResults;
    const names = ['android.permission.BLUETOOTH', 'android.permission.BLUETOOTH_ADMIN'];
    manifest['uses-permission'] = [
      ...(manifest['uses-permission'] ?? []).filter(({ $ }) => !names.includes($['android:name'])),
      ...names.map((name) => ({ $: { 'android:name': name, 'android:maxSdkVersion': '30' } })),
    ];
    return android;
  });

/** Since Android 11, the system says that no app opens a link, unless the manifest lists the link's kind. */
const withPhoneLinks = (app: ExpoConfig) =>
  withAndroidManifest(app, (android) => {
    const intents = ['tel', 'sms'].map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    const [queries = {}] = android.modResults.manifest.queries;
    const known = new Set(queries.intent?.map((intent) => JSON.stringify(intent)));
    const missing = intents.filter((intent) => !known.has(JSON.stringify(intent)));
    android.modResults.manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...missing] }];
    return android;
  });

/** Without this, Android draws a bar behind its three buttons, which is white when the phone's theme is light. */
const withBlackButtonBar = (app: ExpoConfig) =>
  withAndroidStyles(app, (android) => {
    android.modResults = AndroidConfig.Styles.assignStylesValue(android.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:enforceNavigationBarContrast',
      value: 'false',
      targetApi: '29',
    });
    return android;
  });

export default withBlackButtonBar(withPhoneLinks(withOldBluetooth(withLargeStore(config))));
