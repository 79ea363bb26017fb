import { UNREACHABLE_SERVER } from './unreachableServer';

/** The build settings of tests. No server answers here: a test that needs one starts it and names its address. */
Object.assign(process.env, {
  EXPO_PUBLIC_API_BASE_URL: UNREACHABLE_SERVER,
  EXPO_PUBLIC_TARGET_SERVER: 'D',
  EXPO_PUBLIC_SERVER_ROUTING_DEV_ENDPOINT: 'http://127.0.0.1:9/routing/dev/v1',
  EXPO_PUBLIC_SERVER_ROUTING_TOKEN: 'local-routing-token',
  EXPO_PUBLIC_DEMO_ACCOUNT_EMAIL: 'demo@runvik.example',
  EXPO_PUBLIC_DEVICE_SCAN_KEY: 'local-scan-key',
  EXPO_PUBLIC_GOOGLE_WEB_CLIENT_KEY: 'local',
  EXPO_PUBLIC_FACEBOOK_APP_ID: 'local',
  EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: 'local',
  EXPO_PUBLIC_KIOSK_PASSWORD: '123456',
  EXPO_PUBLIC_SUPPORT_URL: 'https://help.runvik.example/questions',
  EXPO_PUBLIC_SUPPORT_EMAIL: 'help@runvik.example',
});

// The framework sets this on a phone. It decides when the navigators run their effects.
Object.assign(globalThis, { navigator: { product: 'ReactNative' } });

// Android's dialogs for dates and times look for their native part while their module loads. No test opens one.
Object.assign(globalThis, {
  __turboModuleProxy: (name: string) => (/^RNC.*(Date|Time)Picker$/.test(name) ? {} : null),
});

// Development builds write their log here, which would fill the tests' output with errors that they cause on
// purpose.
console.debug = () => {};

// The navigation state is never saved, so scenes may get functions as props, which the navigators warn of.
const { warn } = console;
console.warn = (...message) => {
  if (!String(message[0]).startsWith('Non-serializable values were found in the navigation state')) {
    warn(...message);
  }
};
