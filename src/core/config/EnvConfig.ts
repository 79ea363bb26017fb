import { validUrl } from '@/platform/links/validUrl';
import { buildSettings } from './buildSettings';

const textOf = (text: string | undefined) => text?.trim() || undefined;
const trueByDefault = (text: string | undefined) => text !== 'false';

const hostsOf = (text: string | undefined) =>
  (text ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase())
    .filter((host) => host !== '');

/** The build's own settings, read once. Missing ones are undefined. */
export const EnvConfig = {
  API_BASE_URL: validUrl(buildSettings.API_BASE_URL) ?? '',
  TRUSTED_SERVER_HOSTS: hostsOf(buildSettings.TRUSTED_SERVER_HOSTS),
  TARGET_SERVER: textOf(buildSettings.TARGET_SERVER) ?? '',
  SERVER_ROUTING_ENABLED: trueByDefault(buildSettings.SERVER_ROUTING_ENABLED),
  SERVER_ROUTING_LIVE_ENDPOINT: validUrl(buildSettings.SERVER_ROUTING_LIVE_ENDPOINT),
  SERVER_ROUTING_DEV_ENDPOINT: validUrl(buildSettings.SERVER_ROUTING_DEV_ENDPOINT),
  SERVER_ROUTING_TOKEN: textOf(buildSettings.SERVER_ROUTING_TOKEN),
  APP_REVIEW_ENABLED: trueByDefault(buildSettings.APP_REVIEW_ENABLED),
  GOOGLE_WEB_CLIENT_KEY: textOf(buildSettings.GOOGLE_WEB_CLIENT_KEY),
  IOS_CLIENT_KEY: textOf(buildSettings.IOS_CLIENT_KEY),
  FACEBOOK_APP_ID: textOf(buildSettings.FACEBOOK_APP_ID),
  FACEBOOK_CLIENT_TOKEN: textOf(buildSettings.FACEBOOK_CLIENT_TOKEN),
  K5_DEBUG_ENABLED: buildSettings.K5_DEBUG_ENABLED === 'true',
  DEVICE_SCAN_KEY: textOf(buildSettings.DEVICE_SCAN_KEY),
  ONESIGNAL_APP_ID: textOf(buildSettings.ONESIGNAL_APP_ID),
  CONTENTFUL_ENDPOINT: validUrl(buildSettings.CONTENTFUL_ENDPOINT),
  CONTENTFUL_SPACE_ID: textOf(buildSettings.CONTENTFUL_SPACE_ID),
  CONTENTFUL_TOKEN_ID: textOf(buildSettings.CONTENTFUL_TOKEN_ID),
  ROLLBAR_ENDPOINT: validUrl(buildSettings.ROLLBAR_ENDPOINT),
  ROLLBAR_ACCESS_TOKEN: textOf(buildSettings.ROLLBAR_ACCESS_TOKEN),
  MIXPANEL_API_TOKEN: textOf(buildSettings.MIXPANEL_API_TOKEN),
  GEOLOCATION_ENDPOINT: validUrl(buildSettings.GEOLOCATION_ENDPOINT),
  KIOSK_PASSWORD: textOf(buildSettings.KIOSK_PASSWORD),
  DEMO_ACCOUNT_EMAIL: textOf(buildSettings.DEMO_ACCOUNT_EMAIL),
  STORE_URL: validUrl(buildSettings.STORE_URL),
  SUPPORT_URL: validUrl(buildSettings.SUPPORT_URL),
  DASHBOARD_URL: validUrl(buildSettings.DASHBOARD_URL),
  PRIVACY_POLICY_URL: validUrl(buildSettings.PRIVACY_POLICY_URL),
  TERMS_CONDITIONS_URL: validUrl(buildSettings.TERMS_CONDITIONS_URL),
  EULA_URL: validUrl(buildSettings.EULA_URL),
  SUPPORT_EMAIL: textOf(buildSettings.SUPPORT_EMAIL),
} as const;
