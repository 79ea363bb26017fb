import { AppVersion, TargetServer } from '@/core/config/AppConfig';
import { EnvConfig } from '@/core/config/EnvConfig';
import { createErrorReporter } from '@/platform/services/errorReports';

/** Reports errors only from builds for the live server. */
export const errorReporter = createErrorReporter({
  isEnabled: TargetServer === 'L',
  endpoint: EnvConfig.ROLLBAR_ENDPOINT,
  accessToken: EnvConfig.ROLLBAR_ACCESS_TOKEN,
  codeVersion: AppVersion,
});
