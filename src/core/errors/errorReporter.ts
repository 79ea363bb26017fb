import { createErrorReporter } from '../../platform/errorReports';
import { AppVersion, TargetServer } from '../config/AppConfig';
import { EnvConfig } from '../config/EnvConfig';

/** Only faults of the live app are worth a report. */
export const errorReporter = createErrorReporter({
  isEnabled: TargetServer === 'L',
  endpoint: EnvConfig.ROLLBAR_ENDPOINT,
  accessToken: EnvConfig.ROLLBAR_ACCESS_TOKEN,
  codeVersion: AppVersion,
});
