import { EnvConfig } from '@/core/config/EnvConfig';
import { createSignInMethods } from '@/platform/signIn/createSignInMethods';

/** The external services that this build offers. */
export const signInMethods = createSignInMethods({
  googleWebClientId: EnvConfig.GOOGLE_WEB_CLIENT_KEY,
  googleIosClientId: EnvConfig.IOS_CLIENT_KEY,
  hasFacebook: Boolean(EnvConfig.FACEBOOK_APP_ID && EnvConfig.FACEBOOK_CLIENT_TOKEN),
});
