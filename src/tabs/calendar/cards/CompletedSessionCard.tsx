import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { IconButton } from 'ui-components/buttons/IconButton';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import type { DaySessionCard } from '@/calendar/DayCards';
import { isGame } from '@/calendar/SessionTypes';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import { AppEventBus, OPEN_INFO_MODAL } from '@/core/events/AppEventBus';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { scoreOf } from '@/core/reference/score';
import { getSportIcon } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate, translateInSentence } from '@/i18n/translate';
import { CalendarBenchmarkCard } from '@/leaderboards/benchmarks/CalendarBenchmarkCard';
import { goToBenchmarkDetailsScreen } from '@/leaderboards/benchmarks/goToBenchmarkDetailsScreen';
import { removeSession } from '@/sessions/removeSession';
import { InsightsMetricsView } from './InsightsMetricsView';
import { MatchPosition } from './MatchPosition';

interface CompletedSessionCardProps {
  session: DaySessionCard;
  /** Whether the banner of a `ProMatchCard` stands directly above the card. */
  proMatch: boolean;
}

const track = (label: string) => Analytics.trackEvent(screens.SessionCard, label);

const remove =
  ({ sessionId, startTime }: DaySessionCard): AppThunk =>
  (dispatch) => {
    Analytics.trackEvent(
      screens.SessionCard,
      'Delete Session pressed',
      new AnalyticsEvent(AnalyticsEventNames.sessionCardDeleteSessionPressed),
    );
    dispatch(removeSession(sessionId, startTime));
  };

const summaryInfoTitle = (session: DaySessionCard) => {
  const kind = translateInSentence(isGame(session) ? 'common.Match' : 'common.Training');
  return translate('completedSessionCard.Your {{0}} summary explained', [kind]);
};

const openSummaryInfo = (session: DaySessionCard) =>
  AppEventBus.emit(OPEN_INFO_MODAL, {
    heading: summaryInfoTitle(session),
    key: isGame(session) ? 'sc_match' : 'sc_training',
    sectionIndex: 0,
  });

const SessionSummary = ({ session }: { session: DaySessionCard }) => {
  const { sportID, duration, insightsData } = session;
  const score = isGame(session) && scoreOf(session);
  return (
    <>
      <View style={styles.facts}>
        <Icon name={getSportIcon(sportID)} />
        {isGame(session) && (
          <>
            <MatchPosition session={session} />
            <BodyText style={styles.bar}>|</BodyText>
          </>
        )}
        {duration && (
          <BodyText style={styles.minutes}>
            {`${duration.replace('’', '')} ${translate('common.Mins')}`}
          </BodyText>
        )}
      </View>
      {score && (
        <BodyText style={styles.score} testID="completedSessionCardScore">
          {score}
        </BodyText>
      )}
      <InsightsMetricsView metrics={insightsData?.metrics} />
      <MainButton
        secondary
        icon="icon24PxDetails"
        accessibilityLabel={actionLabel(translate('common.Details'), session.title)}
        onPress={() => router.open('sessionDetails', { sessionId: session.sessionId })}
      >
        {translate('common.Details')}
      </MainButton>
    </>
  );
};

interface BenchmarkSessionProps {
  session: DaySessionCard;
  onShowMoreOptionsPress: () => void;
}

const BenchmarkSession = ({ session, onShowMoreOptionsPress }: BenchmarkSessionProps) => {
  const { sessionId, title = '', metrics = [] } = session;
  return (
    <View style={styles.benchmark}>
      <CalendarBenchmarkCard
        title={title}
        metrics={metrics.map((metric) => ({
          ...metric,
          name: getMetricDisplayNameLocalised(metric.name),
        }))}
        onShowMoreOptionsPress={onShowMoreOptionsPress}
        buttonTitle={translate('latestSessionCard.Details')}
        onShowDetailsPress={() => {
          Analytics.trackEvent('Benchmark Card', 'Details Pressed');
          goToBenchmarkDetailsScreen(sessionId);
        }}
        testID="completedSessionCard"
      />
    </View>
  );
};

/** The card of a session that the player has set up: a match, a training or a benchmark test. */
export const CompletedSessionCard = ({ session, proMatch }: CompletedSessionCardProps) => {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const card = useRef<ShareableViewHandle>(null);
  const { sessionId, title = '', isBenchmark } = session;

  const share = () => shareView(card.current, translate('completedSessionCard.Session Card'));
  const showOptions = () => {
    track('More Options Pressed');
    showMoreOptions([
      {
        text: translate('common.Edit Session'),
        onPress: () =>
          ensureOnline() &&
          router.open('sessionSetup', { sessionId, isEditExisting: true, isCalendarFlow: true }),
      },
      {
        text: translate('common.Share Session'),
        onPress: () => ensureOnline() && share(),
      },
      {
        text: translate('common.Delete session'),
        style: 'destructive',
        onPress: () => ensureOnline() && dispatch(remove(session)),
      },
    ]);
  };

  return (
    <ShareableView ref={card}>
      {isBenchmark ? (
        <BenchmarkSession session={session} onShowMoreOptionsPress={showOptions} />
      ) : (
        <CardContainer
          title={title}
          headerNoOfLines={1}
          headerAdjustsFontSizeToFit
          proMatch={proMatch}
          icon={
            <View style={styles.icons}>
              <IconButton
                name="icon24PxHelp"
                accessibilityLabel={summaryInfoTitle(session)}
                onPress={() => openSummaryInfo(session)}
              />
              {!isDemo && <MoreOptionsButton onPress={showOptions} what={title} />}
            </View>
          }
          testID="completedSessionCard"
        >
          <SessionSummary session={session} />
        </CardContainer>
      )}
    </ShareableView>
  );
};

const styles = StyleSheet.create({
  benchmark: { alignSelf: 'center', width: '90%', marginBottom: scaleModerate(16) },
  icons: { flexDirection: 'row', gap: scaleModerate(12) },
  facts: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleModerate(12),
  },
  minutes: { flexShrink: 0 },
  bar: { color: appColors.PRIMARY_HALVORN_ORANGE },
  score: {
    ...appTypography.MARK_PRO_STRONG,
    lineHeight: scaleModerate(84),
    textAlign: 'center',
  },
});
