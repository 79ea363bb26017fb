import { useFocusEffect } from '@react-navigation/native';
import { useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { scaleModerate } from 'ui-components';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import { showOfflineAlertAndPop } from '@/common/alerts/alertUtil';
import LogoVideoLoader from '@/common/components/LogoVideoLoader';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import SwiperTabs from '@/common/paging/SwiperTabs';
import { useTabSwipe } from '@/common/paging/useTabSwipe';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appColors from '@/common/styles/appColors';
import sharedStyles from '@/common/styles/sharedStyles';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { screens } from '@/core/analytics/screens';
import { isOffline } from '@/core/connectivity/ConnectivityManager';
import { getMetricDisplayNameLocalised, type MetricKey, mainMetrics } from '@/core/reference/metrics';
import { scoreOf } from '@/core/reference/score';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { type CardName, cardsInView } from '@/sessions/details/cards/cardsInView';
import { isGameSession } from '@/sessions/details/isGameSession';
import { SessionCards } from '@/sessions/details/SessionCards';
import { SessionDetailsHeaderView } from '@/sessions/details/SessionDetailsHeaderView';
import { startOf } from '@/sessions/details/SessionRecord';
import { SessionTitle } from '@/sessions/details/SessionTitle';
import { sessionAge } from '@/sessions/details/sessionAge';
import type { SessionDetailsProps } from '@/sessions/details/sessionDetailsScene';
import type { SessionData } from '@/sessions/details/sessionDetailsSlice';
import { showSessionOptions } from '@/sessions/details/showSessionOptions';
import { retryFailed, useOnceSettled, useSessionDetails } from '@/sessions/details/useSessionDetails';

const SCREEN = screens.SessionDetailsMetricsScreen;
const FIRST_METRIC: MetricKey = 'distance';

const track = (label: string, properties?: object) =>
  Analytics.trackEvent(SCREEN, label, undefined, properties);

const timeVisit = () => {
  MixpanelInstance.timeEvent(`Exit ${SCREEN}`);
  return () => Analytics.trackScreenViewExit(SCREEN);
};

const trackAge = (startTime: number) => {
  const { days, band } = sessionAge(startTime);
  if (days >= 1) {
    track(`Viewing old session from ${band}`, { daysOldFromViewTime: days });
  }
};

/** The id of the app news that may appear after a visit to the session details. */
const SESSION_NEWS_ID = 273;

/**
 * Keeps the selected metric. When the user selects another one, only the figures of the cards on the screen are
 * animated. They are found by how far the cards are scrolled.
 */
const useMetric = (details: SessionData, selectedMetric?: MetricKey) => {
  const [metric, setMetric] = useState(selectedMetric ?? FIRST_METRIC);
  const [animatedCards, setAnimatedCards] = useState<readonly CardName[]>(['metric']);
  const scrolledCards = useRef({ height: 0, offset: 0 });
  const isGame = isGameSession(details);

  const trackMetric = (key: MetricKey) =>
    track(`Change metric type to ${key}`, {
      selectedMetric: key,
      ...details.sessionDetailsCards?.metricCards.find(({ metricName }) => metricName === key),
    });
  useOnMount(() => {
    // If the screen was opened for the first metric, this counts as no change, since its tab is selected anyway.
    if (selectedMetric !== FIRST_METRIC) trackMetric(metric);
  });

  return {
    metric,
    animatedCards,
    changeMetric: (key: MetricKey) => {
      if (key !== metric) {
        trackMetric(key);
        setAnimatedCards(cardsInView(scrolledCards.current.height, scrolledCards.current.offset, isGame));
        setMetric(key);
      }
    },
    handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolledCards.current.offset = nativeEvent.contentOffset.y;
    },
    handleCardsLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      scrolledCards.current.height = nativeEvent.layout.height;
    },
  };
};

/**
 * The scene's properties contain the title and score of a team mate's session. The user's own are in the record.
 */
const headingOf = (props: SessionDetailsProps, details: SessionData) => {
  if (props.playerName !== undefined) {
    return { title: props.sessionTitle ?? '', score: props.extraDetail ?? '' };
  }
  const record = details.sessionMetaDetails;
  const title = isGameSession(details) ? record?.opponentName : record?.title;
  return { title: title ?? '', score: scoreOf(record ?? {}) };
};

const SessionDetails = (props: SessionDetailsProps) => {
  const { sessionId, selectedMetric, playerId, playerName } = props;
  const dispatch = useAppDispatch();
  const ownPlayerId = useAppSelector(({ userData }) => userData.playerId) ?? 0;
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const { details, loads } = useSessionDetails(playerId ?? ownPlayerId, sessionId);
  const { sessionMetaDetails: record, sessionDetailsCards: cards } = details;
  const { handlers, isSwiping, setTabs } = useTabSwipe();
  const { height: demoHeight } = useDemoOverlaySize();

  useFocusEffect(timeVisit);
  const { metric, animatedCards, changeMetric, handleScroll, handleCardsLayout } = useMetric(
    details,
    selectedMetric,
  );
  useOnceSettled(loads, (hasAnyArrived) => {
    if (record) trackAge(startOf(record));
    if (!hasAnyArrived && isOffline()) showOfflineAlertAndPop();
  });

  const leave = () => {
    track('Go Back Pressed');
    dispatch(AppNewsService.checkForAppNews(SESSION_NEWS_ID));
    router.pop();
  };

  const tabs = mainMetrics.map(({ Key }) => ({ id: Key, title: getMetricDisplayNameLocalised(Key) }));
  const { title, score } = headingOf(props, details);
  // The cards can be shown without the record, but the title is part of it.
  const hasTitleFailed = playerName === undefined && !record && cards && loads.record.status === 'failed';

  const cardsOrLoadStatus = () => {
    const isLoading =
      (!record && loads.record.status === 'loading') || (!cards && loads.cards.status === 'loading');
    if (isLoading) return <LogoVideoLoader />;
    if (!record && !cards) {
      return <LoadFailedView onRetry={() => retryFailed(loads)} isGone={loads.record.isGone} />;
    }
    return (
      <SessionCards
        details={details}
        loads={loads}
        metricId={metric}
        isShareable={!isDemo}
        playerId={playerId}
        animatedCards={animatedCards}
      />
    );
  };

  return (
    <SafeAreaScreen testID="sessionDetailsMetrics">
      <SessionDetailsHeaderView
        screenTitle={translate('sessionDetailsMetricsScreen.Session Metrics')}
        isGame={isGameSession(details)}
        score={score}
        trainingDuration={record?.trainingDuration}
        onBackPress={leave}
        onMoreOptionsPress={() => dispatch(showSessionOptions(sessionId, metric))}
        hideOptions={isDemo || (playerId !== undefined && playerId !== ownPlayerId)}
      />
      <View style={sharedStyles.flex1} {...handlers}>
        <PageScroll
          stickyHeaderIndices={[1]}
          contentContainerStyle={[styles.content, { paddingBottom: demoHeight }]}
          scrollEnabled={!isSwiping}
          scrollEventThrottle={8}
          onScroll={handleScroll}
          onScrollBeginDrag={() => track(events.sessionDetailsScrollStart)}
          onScrollEndDrag={() => track(events.sessionDetailsScrollEnd)}
        >
          {hasTitleFailed ? (
            <LoadFailedView onRetry={loads.record.tryAgain} />
          ) : (
            <SessionTitle {...props} title={title} />
          )}
          <View style={styles.tabs}>
            <SwiperTabs
              data={tabs}
              isScrollableList={false}
              style={styles.tabRow}
              selectedTab={getMetricDisplayNameLocalised(metric)}
              onTabSelected={changeMetric}
              onRef={setTabs}
            />
          </View>
          <View style={styles.body} onLayout={handleCardsLayout}>
            {cardsOrLoadStatus()}
          </View>
        </PageScroll>
      </View>
      <DemoOverlayView />
    </SafeAreaScreen>
  );
};

/** One uploaded session, with a tab of cards for each of its main metrics. */
export const SessionDetailsMetricsScreen = (props: SessionDetailsProps) => (
  <TrackedScreen name="sessionDetailsMetrics">
    <SessionDetails key={props.sessionId} {...props} />
  </TrackedScreen>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  // The header above already leaves enough room.
  tabRow: { marginTop: 0 },
  tabs: { backgroundColor: appColors.HALVORN_BLACK_101010 },
  body: { flexGrow: 1, paddingTop: scaleModerate(16) },
});
