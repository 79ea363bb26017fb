import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';

interface TrackerPageProps {
  hasSettings?: boolean;
  children: ReactNode;
}

/** The tracker's header, with its card below. */
export const TrackerPage = ({ hasSettings, children }: TrackerPageProps) => {
  const { height: demoHeight } = useDemoOverlaySize();
  return (
    <SafeAreaScreen testID="trackerScreen">
      <ScreenHeader
        headerText={translate('common.Devices')}
        rightIcon={hasSettings ? 'icon24PxGear' : undefined}
        rightIconFunc={() => router.open('settings')}
        rightAccessibilityLabel={translate('settingsScreen.Settings')}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: demoHeight }} alwaysBounceVertical={false}>
        {children}
      </ScrollView>
    </SafeAreaScreen>
  );
};
