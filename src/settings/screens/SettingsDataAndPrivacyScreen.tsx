import { ScrollView, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { selectOffersLeaderboards } from '@/leaderboards/leaderboardsSlice';
import { LeaderboardPrivacyView } from '@/leaderboards/views/LeaderboardPrivacyView';

/** Who may see what of the user. */
export const SettingsDataAndPrivacyScreen = () => {
  const offersLeaderboards = useAppSelector(selectOffersLeaderboards);
  useOnMount(() => trackComponentMountEffect('SettingsDataAndPrivacyScreen'));
  return (
    <SafeAreaScreen accessibilityLabel="dataAndPrivacyScreen">
      <ScreenHeader
        lightTheme
        headerText={translate('settingsScreen.data-and-privacy')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        isRightHidden
      />
      <ScrollView contentContainerStyle={styles.content}>
        {offersLeaderboards && <LeaderboardPrivacyView />}
      </ScrollView>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({ content: { padding: scaleModerate(24) } });
