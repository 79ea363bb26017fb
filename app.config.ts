import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest, withGradleProperties } from 'expo/config-plugins';

const environment = process.env;

/** The stores refuse a build whose number is not above that of the last one. */
const BUILD_NUMBER = environment.BUILD_NUMBER || '1';

/** Each kit's native part wants its key at build time; without one the kit stays out of the build. */
const kitPlugins: NonNullable<ExpoConfig['plugins']> = [];
if (environment.EXPO_PUBLIC_ONESIGNAL_APP_ID) {
  kitPlugins.push([
    'onesignal-expo-plugin',
    // Xcode itself makes the mode "production" for the store. The target is that of the app.
    { mode: 'development', iPhoneDeploymentTarget: '16.4' },
  ]);
}
if (environment.EXPO_PUBLIC_IOS_CLIENT_KEY) {
  // Google names the address that leads back to the app after the client: "7-abc.apps.googleusercontent.com".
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
  version: '2.1.11',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: environment.IOS_BUNDLE_IDENTIFIER || 'com.example.runvik',
    buildNumber: BUILD_NUMBER,
    appStoreUrl: environment.IOS_APP_STORE_URL || undefined,
    appleTeamId: environment.IOS_TEAM_ID || undefined,
    supportsTablet: false,
    usesAppleSignIn: true,
    infoPlist: {
      NSBluetoothAlwaysUsageDescription: 'Your pod hands over its sessions by Bluetooth.',
      NSPhotoLibraryAddUsageDescription: 'Save the pictures that you share.',
      // The app never asks, but the push service's part could, and the store wants a reason.
      NSLocationWhenInUseUsageDescription: 'Your location helps to find your pod.',
      // The kinds of links that the app may ask about. The plugin for mail apps adds all of theirs but the last.
      LSApplicationQueriesSchemes: ['https', 'mailto', 'tel', 'sms', 'App-Prefs', 'szn-email'],
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
    },
  },
  android: {
    package: environment.ANDROID_PACKAGE || 'com.example.runvik',
    versionCode: Number(BUILD_NUMBER),
    playStoreUrl: environment.ANDROID_PLAY_STORE_URL || undefined,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#000000' },
    // The second comes with the part for Facebook, which would use it for advertising.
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
    // Android would offer a choice of its own, which the app's settings overrule.
    ['expo-localization', { supportedLocales: { ios: ['en', 'fr', 'it', 'de', 'es'] } }],
    'expo-font',
    'expo-apple-authentication',
    'react-native-email-link',
    [
      'expo-splash-screen',
      {
        backgroundColor: '#000000',
        image: './ui-components/src/images/logoVertical.png',
        imageWidth: 290,
        // Android cuts out a circle.
        android: { image: './assets/adaptive-icon.png', imageWidth: 288 },
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose a picture for your profile or team.',
        cameraPermission: 'Take a picture for your profile or team.',
        microphonePermission: false,
      },
    ],
    ...kitPlugins,
  ],
  experiments: { reactCompiler: true },
};

/** Android's key-value store would end at 6 MB, which a month of stored answers fills. */
const STORE_LIMIT_MB = '60';

const withLargeStore = (app: ExpoConfig) =>
  withGradleProperties(app, (android) => {
    const key = 'AsyncStorage_db_size_in_MB';
    android.modResults = android.modResults.filter((line) => line.type !== 'property' || line.key !== key);
    android.modResults.push({ type: 'property', key, value: STORE_LIMIT_MB });
    return android;
  });

/** Up to Android 11 other permissions let an app use Bluetooth. */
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

/** Since Android 11 an app is told that nothing opens a link, unless it has named the link's kind. */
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

export default withPhoneLinks(withOldBluetooth(withLargeStore(config)));
