import { type BuildSetting, buildSettings } from './buildSettings';
import { EnvConfig } from './EnvConfig';

/** For each setting, what doesn't work when it is missing or malformed. */
const SERVICES: Partial<Record<BuildSetting, string>> = {
  API_BASE_URL: 'the app server',
  SERVER_ROUTING_DEV_ENDPOINT: 'server routing outside live builds',
  SERVER_ROUTING_LIVE_ENDPOINT: 'server routing in live builds',
  SERVER_ROUTING_TOKEN: 'server routing',
  // Only server routing sends users to servers of their own.
  ...(EnvConfig.SERVER_ROUTING_ENABLED && {
    TRUSTED_SERVER_HOSTS: "the users' own servers, so that all requests go to API_BASE_URL",
  }),
  GOOGLE_WEB_CLIENT_KEY: 'sign-in with Google',
  IOS_CLIENT_KEY: 'sign-in with Google on iPhones',
  FACEBOOK_APP_ID: 'sign-in with Facebook',
  FACEBOOK_CLIENT_TOKEN: 'sign-in with Facebook',
  DEVICE_SCAN_KEY: 'the search for newer pods',
  ONESIGNAL_APP_ID: 'push notifications',
  CONTENTFUL_ENDPOINT: 'the content hub',
  CONTENTFUL_SPACE_ID: 'the content hub',
  CONTENTFUL_TOKEN_ID: 'the content hub',
  ROLLBAR_ENDPOINT: 'error reports',
  ROLLBAR_ACCESS_TOKEN: 'error reports',
  MIXPANEL_API_TOKEN: 'analytics',
  GEOLOCATION_ENDPOINT: "the store link of the player's country",
  KIOSK_PASSWORD: 'leaving the kiosk mode',
  STORE_URL: 'the web shop',
  SUPPORT_URL: 'the support site',
  DASHBOARD_URL: "the way to the coaches' web dashboard",
  PRIVACY_POLICY_URL: 'the privacy policy',
  TERMS_CONDITIONS_URL: 'the terms and conditions',
  EULA_URL: 'the licence agreement',
  SUPPORT_EMAIL: 'the support address',
};

const isMissing = (value: unknown) =>
  value === undefined || value === '' || (Array.isArray(value) && value.length === 0);

/** One sentence for each setting that is missing or malformed. */
export const configurationProblems = () =>
  (Object.keys(SERVICES) as BuildSetting[])
    .filter((setting) => isMissing(EnvConfig[setting]))
    .map((setting) => {
      const problem = isMissing(buildSettings[setting]) ? 'is missing' : 'is malformed';
      return `The build setting EXPO_PUBLIC_${setting} ${problem}. It switches off ${SERVICES[setting]}.`;
    });
