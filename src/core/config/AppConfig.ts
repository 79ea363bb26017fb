import { EnvConfig } from './EnvConfig';
import version from './version.json';

/** The build's server: "L" for live, "T" for test. */
export const TargetServer = EnvConfig.TARGET_SERVER;
export const AppVersion = `${version}${TargetServer}`;

export const SERVER_ROUTING_ENDPOINT =
  TargetServer === 'L' ? EnvConfig.SERVER_ROUTING_LIVE_ENDPOINT : EnvConfig.SERVER_ROUTING_DEV_ENDPOINT;

export const english = 'en';
export const french = 'fr';
export const german = 'de';
export const italian = 'it';
export const spanish = 'es';

/** Some phones report "us" or "gb" as their language. Both mean English. */
export const usEnglish = 'us';
export const gbEnglish = 'gb';

/** The code that opens kiosk mode. Undefined in builds that have none, so that no typed code opens it. */
export const KioskPassword = EnvConfig.KIOSK_PASSWORD;

export const StoreUrl = EnvConfig.STORE_URL ?? '';
export const SupportUrl = EnvConfig.SUPPORT_URL ?? '';
export const H1_LIVE_HELP_URL = SupportUrl;
export const DashboardUrl = EnvConfig.DASHBOARD_URL ?? '';
export const PrivacyPolicyUrl = EnvConfig.PRIVACY_POLICY_URL ?? '';
export const TermsConditionsUrl = EnvConfig.TERMS_CONDITIONS_URL ?? '';
export const EulaUrl = EnvConfig.EULA_URL ?? '';
export const SupportEmail = EnvConfig.SUPPORT_EMAIL ?? '';

export const OfflineModeEnabled = true;
export const CacheExpireInDays = 30;

export const PushNotificationsEnabled = true;
export const NOTIFICATION_POLLING_ENABLED = false;
/** Seconds between two requests, until the server sends its own setting. */
export const NOTIFICATIONS_RUNVIK_POLLING_INTERVAL = 30;

/** Columns and rows of the grid in which the server sends a heatmap. */
export const HEATMAP_X_RES = 231;
export const HEATMAP_Y_RES = 131;
