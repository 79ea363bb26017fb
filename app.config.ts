import type { ExpoConfig } from 'expo/config';
import { withGradleProperties } from 'expo/config-plugins';

const environment = process.env;

/** Each kit's native part wants its key at build time; without one the kit stays out of the build. */
const kitPlugins: NonNullable<ExpoConfig['plugins']> = [];
if (environment.EXPO_PUBLIC_ONESIGNAL_APP_ID) {
  kitPlugins.push(['onesignal-expo-plugin', { mode: 'production' }]);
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
    bundleIdentifier: environment.IOS_BUNDLE_IDENTIFIER ?? 'com.example.runvik',
    appStoreUrl: environment.IOS_APP_STORE_URL,
    supportsTablet: false,
    usesAppleSignIn: true,
    infoPlist: {
      NSBluetoothAlwaysUsageDescription: 'Your pod hands over its sessions by Bluetooth.',
      LSApplicationQueriesSchemes: ['https', 'mailto', 'tel', 'App-Prefs'],
    },
  },
  android: {
    package: environment.ANDROID_PACKAGE ?? 'com.example.runvik',
    playStoreUrl: environment.ANDROID_PLAY_STORE_URL,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#000000' },
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    permissions: [
      'android.permission.BLUETOOTH_SCAN',
      'android.permission.BLUETOOTH_CONNECT',
      'android.permission.ACCESS_FINE_LOCATION',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    'expo-font',
    'expo-apple-authentication',
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose a picture for your profile or team.',
        cameraPermission: 'Take a picture for your profile or team.',
        microphonePermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Your location helps to find your pod.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    ...kitPlugins,
  ],
  experiments: { reactCompiler: true },
};

/** Android's key-value store would end at 6 MB, which a month of stored answers fills. */
const STORE_LIMIT_MB = '60';

export default withGradleProperties(config, (android) => {
  android.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: STORE_LIMIT_MB });
  return android;
});
