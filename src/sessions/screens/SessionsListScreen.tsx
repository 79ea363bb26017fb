import { useEffect, useRef, useState } from 'react';
import { Animated, SectionList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import { showInCalendar } from '@/calendar/showInCalendar';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import { SessionTypeFilterSelector } from '@/common/fields/SessionTypeFilterSelector';
import { EmptyText } from '@/common/loading/EmptyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useReloadAfter } from '@/common/loading/useReloadAfter';
import { renderPageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { opacityAnimation } from '@/common/styles/animations';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { offeredSessionType } from '@/core/reference/sessionTypes';
import { mapSportNameToSportIdAndPositions, SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getSessionCards, getUserSessionSports } from '@/sessions/list/loadSessionList';
import type { SessionListEntry } from '@/sessions/list/SessionListEntry';
import { SessionListSessionCard } from '@/sessions/list/SessionListSessionCard';
import { sessionSections } from '@/sessions/list/sessionSections';
import { SyncedSessionCard } from '@/sessions/synced/SyncedSessionCard';

const SCENE = 'sessionsListScreen';
const SCREEN = screens.SessionsListScreen;
const FADE_MS = 700;

const track = (label: string) => Analytics.trackEvent(SCREEN, label);

const MonthHeader = ({ title }: { title: string }) => (
  <View style={styles.month}>
    <BodyText style={styles.monthText}>{title}</BodyText>
    <View style={styles.line} />
  </View>
);

interface SessionsProps {
  cards: readonly SessionListEntry[];
  type: SessionTypeFilter;
  sportId: number;
}

const Sessions = ({ cards, type, sportId }: SessionsProps) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId) ?? 0;
  const { height: demoHeight } = useDemoOverlaySize();
  const [refreshing, setRefreshing] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const hasLeft = useRef(false);

  useEffect(() => opacityAnimation(opacity, 1, FADE_MS).start(), [opacity]);

  const refresh = async () => {
    setRefreshing(true);
    await dispatch(getSessionCards());
    await dispatch(getUserSessionSports(userId));
    setRefreshing(false);
  };

  const open = ({ timestampStart, sessionId }: SessionListEntry) => {
    // A second tap while the screen closes would close the screen below it too.
    if (!hasLeft.current) {
      hasLeft.current = true;
      track('Session List Card Pressed');
      router.pop();
      dispatch(showInCalendar(timestampStart, sessionId));
    }
  };

  return (
    <Animated.View style={[styles.list, { opacity }]}>
      <SectionList
        renderScrollComponent={renderPageScroll}
        sections={sessionSections(cards, type, sportId)}
        keyExtractor={({ sessionId }) => String(sessionId)}
        renderSectionHeader={({ section }) => <MonthHeader title={section.title} />}
        renderItem={({ item }) =>
          item.hasBeenSetup ? (
            <SessionListSessionCard session={item} onOpen={open} />
          ) : (
            <SyncedSessionCard
              isSetup={false}
              sessionId={item.sessionId}
              timestampStart={item.timestampStart}
              title={item.title}
            />
          )
        }
        ListEmptyComponent={<EmptyText>{translate('sessionsListScreen.No sessions to show')}</EmptyText>}
        ListFooterComponent={<View style={{ height: demoHeight }} />}
        stickySectionHeadersEnabled
        initialNumToRender={8}
        maxToRenderPerBatch={4}
        windowSize={5}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    </Animated.View>
  );
};

/** All sessions of the user by month, with filters for the type and the sport. */
export const SessionsListScreen = () => {
  const { userId, userType } = useAppSelector(({ userData }) => userData);
  const { sessionCards, userSessionSports } = useAppSelector((state) => state.sessionList);
  const sports = useAppSelector(({ position }) => position.sports);
  const [chosenType, setType] = useState(SessionTypeFilter.ALL_SESSIONS);
  const [sportId, setSportId] = useState<number>(SportIds.allSports);
  const type = offeredSessionType(chosenType, userType, sportId);
  const load = useReloadAfter(['sessions', 'units'], useLoad(getSessionCards));
  useLoad(getUserSessionSports, userId ?? 0);

  const chooseType = (chosen: SessionTypeFilter) => {
    setType(chosen);
    if (chosen !== type) {
      track('Selected session type');
    }
  };

  const chooseSport = () => {
    track('Sport filter pressed');
    router.open('sportSelectionScreen', {
      filterSports: true,
      currentFilterSport: sportId,
      sessionSports: userSessionSports.map(({ userSessionSportsID }) => userSessionSportsID),
      getReturnedSportFilterID: setSportId,
    });
  };

  const isAnySport = sportId === SportIds.allSports;
  const sport = mapSportNameToSportIdAndPositions(sportId, sports) ?? '';
  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen testID={SCENE}>
        <ScreenHeader
          headerText={
            isAnySport
              ? translate('sessionsListScreen.All Sports')
              : translate('sessionsListScreen.{{0}} Sessions', [sport])
          }
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={router.pop}
          leftAccessibilityLabel="sessionsListBackButton"
          rightIcon="icon24PxFilter"
          rightIconFunc={chooseSport}
          rightAccessibilityLabel="sessionsListSportFilter"
          showFilterBadge={!isAnySport}
        />
        <SessionTypeFilterSelector
          userType={userType}
          sportId={sportId}
          selectedSessionTypeFilter={type}
          handleCallback={chooseType}
          color={appColors.PRIMARY_HALVORN_WHITE}
          includeUncategorized
          style={styles.types}
        />
        <Loaded load={load} hasContent={sessionCards !== null}>
          {() => (
            // A new key scrolls the list back to the top when the type or the sport changes.
            <Sessions key={`${type} ${sportId}`} cards={sessionCards ?? []} type={type} sportId={sportId} />
          )}
        </Loaded>
        <DemoOverlayView />
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  types: { minHeight: scaleModerate(44) },
  list: { flex: 1 },
  month: {
    // The month's title must be as wide as the cards, to hide them when they scroll below it.
    paddingHorizontal: scaleModerate(20),
    marginBottom: scaleModerate(12),
    backgroundColor: appColors.HALVORN_BLACK_101010,
  },
  monthText: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.PRIMARY_HALVORN_WHITE,
    paddingVertical: scaleModerate(10),
  },
  line: { height: 1, backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}40` },
});
