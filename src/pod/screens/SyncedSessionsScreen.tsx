import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getLatestSession } from '@/home/latestSession';
import { translate } from '@/i18n/translate';
import { SyncedSessionCard } from '@/pod/synced/SyncedSessionCard';
import { useUnsetSessions } from '@/pod/synced/useUnsetSessions';

const SCENE = 'syncedSessionsScreen';

const LoadFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.failed}>
    <BodyText style={styles.text}>{translate('error.Failed to Load')}</BodyText>
    <MainButton secondary onPress={onRetry}>
      {translate('common.Try again')}
    </MainButton>
  </View>
);

/** What came off the pod and still needs its type, sport and times. */
export const SyncedSessionsScreen = () => {
  const dispatch = useAppDispatch();
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const { sessions, loading, load } = useUnsetSessions();
  const newCount = sessions.filter(({ isSetup }) => !isSetup).length;
  const isListKnown = loading === 'done' || sessions.length > 0;

  const close = () => {
    // With all or none of them set up, the home screen knows the latest session already.
    if (playerId !== null && newCount > 0 && newCount < sessions.length) {
      dispatch(getLatestSession(playerId));
    }
    router.pop();
  };

  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen accessibilityLabel={SCENE}>
        <ScreenHeader
          lightTheme
          headerText={translate(
            newCount === 1 ? 'syncedSessionsScreen.New session' : 'syncedSessionsScreen.New sessions',
          ).toUpperCase()}
          isLeftHidden
          rightIcon="icon24PxCross"
          rightIconFunc={close}
          rightAccessibilityLabel="syncedSessionsCloseButton"
        />
        {isListKnown && (
          <FlatList
            data={sessions}
            keyExtractor={({ key }) => String(key)}
            ListHeaderComponent={
              <BodyText style={styles.text}>
                {translate('syncedSessionsScreen.You have {{0}} new sessions', [newCount], 'xxx')}
              </BodyText>
            }
            renderItem={({ item }) => (
              <SyncedSessionCard
                isSetup={item.isSetup}
                title={item.title}
                sessionId={item.deviceSessionID}
                timestampStart={item.startTime}
                isBenchmark={item.isBenchmark}
              />
            )}
            ListFooterComponent={<View style={styles.footer} />}
          />
        )}
        {!isListKnown && loading === 'running' && <BusyIndicator containerStyle={styles.busy} />}
        {!isListKnown && loading === 'failed' && <LoadFailed onRetry={load} />}
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    textAlign: 'center',
    marginBottom: scaleModerate(20),
  },
  footer: { height: scaleModerate(40) },
  busy: { flex: 1 },
  failed: { flex: 1, justifyContent: 'center', padding: scaleModerate(24) },
});
