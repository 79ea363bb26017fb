/**
 * The bundler's environment for an app that talks to the local server at `origin`. Without `origin`, the browser's
 * app calls the address of its own page. The .env files are for phone builds and are not read.
 */
export const localBuild = (origin = ''): NodeJS.ProcessEnv => ({
  EXPO_NO_DOTENV: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
  EXPO_PUBLIC_API_BASE_URL: `${origin}/api`,
  EXPO_PUBLIC_TRUSTED_SERVER_HOSTS: 'localhost',
  EXPO_PUBLIC_TARGET_SERVER: 'D',
  EXPO_PUBLIC_SERVER_ROUTING_DEV_ENDPOINT: `${origin}/routing/dev/v1`,
  EXPO_PUBLIC_SERVER_ROUTING_LIVE_ENDPOINT: `${origin}/routing/prod/v1`,
  EXPO_PUBLIC_SERVER_ROUTING_TOKEN: 'local-routing-token',
  EXPO_PUBLIC_CONTENTFUL_ENDPOINT: `${origin}/content`,
  EXPO_PUBLIC_CONTENTFUL_SPACE_ID: 'local',
  EXPO_PUBLIC_CONTENTFUL_TOKEN_ID: 'local',
  EXPO_PUBLIC_GEOLOCATION_ENDPOINT: `${origin}/location/json`,
  EXPO_PUBLIC_DEMO_ACCOUNT_EMAIL: 'demo@runvik.example',
  EXPO_PUBLIC_K5_DEBUG_ENABLED: 'true',
  EXPO_PUBLIC_DEVICE_SCAN_KEY: 'local-scan-key',
  EXPO_PUBLIC_KIOSK_PASSWORD: '135790',
  EXPO_PUBLIC_GOOGLE_WEB_CLIENT_KEY: 'local',
  EXPO_PUBLIC_FACEBOOK_APP_ID: 'local',
  EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: 'local',
  EXPO_PUBLIC_STORE_URL: `${origin}/pages/store`,
  EXPO_PUBLIC_SUPPORT_URL: `${origin}/pages/support`,
  EXPO_PUBLIC_DASHBOARD_URL: 'https://dashboard.runvik.example',
  EXPO_PUBLIC_PRIVACY_POLICY_URL: `${origin}/pages/privacy`,
  EXPO_PUBLIC_TERMS_CONDITIONS_URL: `${origin}/pages/terms`,
  EXPO_PUBLIC_EULA_URL: `${origin}/pages/licence`,
  EXPO_PUBLIC_SUPPORT_EMAIL: 'support@runvik.example',
  ...process.env,
});
