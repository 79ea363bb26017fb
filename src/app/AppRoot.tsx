import { LogBox } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { useOnMount } from '@/common/useOnMount';
import { configurationProblems } from '@/core/config/configurationProblems';
import { EnvConfig } from '@/core/config/EnvConfig';
import { isTestServer } from '@/core/device/deviceChecks';
import { markMissingTexts, translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
// Imported before the screens and the store, since errors are reported only from this import on.
import '@/core/errors/errorReporter';
import { AppShell } from '@/app/shell/AppShell';
import { createAppStore } from './createAppStore';

const store = createAppStore();

markMissingTexts(isTestServer());

const reportConfiguration = () => {
  const problems = configurationProblems();
  for (const problem of problems) {
    console.warn(problem);
  }
  // The app can't work without a server address, so an alert tells the user that the setting is missing.
  if (!EnvConfig.API_BASE_URL) {
    alert('', problems[0] ?? '', [{ text: translate('common.ok') }]);
  }
};

export const AppRoot = () => {
  useOnMount(() => {
    reportConfiguration();
    LogBox.ignoreAllLogs();
  });
  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <AppShell />
      </SafeAreaProvider>
    </Provider>
  );
};
