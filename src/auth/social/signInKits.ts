import { EnvConfig } from '@/core/config/EnvConfig';
import { createSignInKits } from '@/platform/signIn/createSignInKits';

/** The outside services that this build offers. */
export const signInKits = createSignInKits({
  googleWebClientId: EnvConfig.GOOGLE_WEB_CLIENT_KEY,
  googleIosClientId: EnvConfig.IOS_CLIENT_KEY,
  hasFacebook: Boolean(EnvConfig.FACEBOOK_APP_ID && EnvConfig.FACEBOOK_CLIENT_TOKEN),
});
