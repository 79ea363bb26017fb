import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import { EmptyText } from '@/common/loading/EmptyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { renderPageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppSelector } from '@/core/store/hooks';
import { pluralKey, translate } from '@/i18n/translate';
import { SyncedSessionCard } from '@/sessions/synced/SyncedSessionCard';
import { getUnsetSessions } from '@/sessions/synced/unsetSessions';

const SCENE = 'syncedSessionsScreen';

/** Test builds show this in place of a missing text. */
const MISSING_TEXT = 'xxx';

const loadUnsetSessions = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { playerId } = getState().userData;
  return playerId !== null && dispatch(getUnsetSessions(playerId));
};

/** The synced sessions that still need their type, sport and times. */
export const SyncedSessionsScreen = () => {
  const sessions = useAppSelector(({ syncSessions }) => syncSessions.unsetSessions);
  const load = useLoad(loadUnsetSessions);
  const newCount = sessions.filter(({ isSetup }) => !isSetup).length;

  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen testID={SCENE}>
        <ScreenHeader
          headerText={translate(
            pluralKey(newCount, 'syncedSessionsScreen.New session', 'syncedSessionsScreen.New sessions'),
          ).toUpperCase()}
          isLeftHidden
          rightIcon="icon24PxCross"
          rightIconFunc={() => router.pop()}
          rightAccessibilityLabel="syncedSessionsCloseButton"
        />
        <Loaded load={load} hasContent={sessions.length > 0}>
          {() => (
            <FlatList
              renderScrollComponent={renderPageScroll}
              data={sessions}
              keyExtractor={({ key }) => String(key)}
              ListEmptyComponent={<EmptyText>{translate('common.No new sessions found')}</EmptyText>}
              ListHeaderComponent={
                sessions.length > 0 ? (
                  <BodyText style={styles.text}>
                    {newCount === 1
                      ? translate('common.1 new session found')
                      : translate(
                          'syncedSessionsScreen.You have {{0}} new sessions',
                          [newCount],
                          MISSING_TEXT,
                        )}
                  </BodyText>
                ) : null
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
        </Loaded>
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
});
