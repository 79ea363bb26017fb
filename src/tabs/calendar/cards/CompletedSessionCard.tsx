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
import { useLoad } from '@/common/loading/useLoad';
import ShareableView, { type ShareableViewHandle } from '@/common/sharing/ShareableView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import { AppEventBus, OPEN_INFO_MODAL } from '@/core/events/AppEventBus';
import { getGameFormatName } from '@/core/reference/gameFormats';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { getSubPositionName } from '@/core/reference/positions';
import { scoreOf } from '@/core/reference/score';
import { getSportIcon, isSoccerFromSportId, SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate, translateInSentence } from '@/i18n/translate';
import { CalendarBenchmarkCard } from '@/leaderboards/benchmarks/CalendarBenchmarkCard';
import { goToBenchmarkDetailsScreen } from '@/leaderboards/benchmarks/goToBenchmarkDetailsScreen';
import { removeSession } from '@/sessions/removeSession';
import { getGameFormats } from '@/sessions/setup/loadSetup';
import { InsightsMetricsView } from './InsightsMetricsView';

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

/** The name of the player's position; undefined if the session's sport has no such position. */
const usePosition = (sportId: number, subPositionId: number | undefined) => {
  useLoad(getSubPositionsForSport, sportId);
  const ofSport = useAppSelector(selectSubPositionsOf(sportId));
  const all = useAppSelector(({ position }) => position.subPositions);
  return getSubPositionName(ofSport ?? all, subPositionId);
};

const PositionText = ({ children }: { children: string }) =>
  children !== '' && (
    <BodyText style={styles.position} numberOfLines={2}>
      {children}
    </BodyText>
  );

/** The player's position, with the match's format, such as 7-a-side. Only soccer has several formats. */
const SoccerPosition = ({ position, gameFormatId }: { position?: string; gameFormatId?: number }) => {
  useLoad(getGameFormats);
  const format = useAppSelector(({ sessionSetup }) =>
    getGameFormatName(sessionSetup.gameFormats, gameFormatId),
  );
  return <PositionText>{[position, format].filter(Boolean).join(' ')}</PositionText>;
};

/** The player's position in a match. */
const MatchPosition = ({ session }: { session: DaySessionCard }) => {
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const userType = useAppSelector(({ userData }) => userData.userType);
  const sportId = session.sportID ?? ownSportId ?? SportIds.soccer;
  const position = usePosition(sportId, session.subPositionId);
  if (isSoccerFromSportId(sportId) && !isStrvSubAccount(userType)) {
    return <SoccerPosition position={position} gameFormatId={session.gameFormatId} />;
  }
  return (
    <PositionText>{position ? translate('completedSessionCard.{{0}} Game', [position]) : ''}</PositionText>
  );
};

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

/** The card of a session that the player has set up. */
export const CompletedSessionCard = ({ session, proMatch }: CompletedSessionCardProps) => {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const card = useRef<ShareableViewHandle>(null);
  const { sessionId, title = '', isBenchmark, metrics = [] } = session;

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
        onPress: () =>
          ensureOnline() &&
          card.current?.shareComponent('', '', false, translate('completedSessionCard.Session Card')),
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
        <View style={styles.benchmark}>
          <CalendarBenchmarkCard
            title={title}
            metrics={metrics.map((metric) => ({
              ...metric,
              name: getMetricDisplayNameLocalised(metric.name),
            }))}
            onShowMoreOptionsPress={showOptions}
            buttonTitle={translate('latestSessionCard.Details')}
            onShowDetailsPress={() => {
              Analytics.trackEvent('Benchmark Card', 'Details Pressed');
              goToBenchmarkDetailsScreen(sessionId);
            }}
            testID="completedSessionCard"
          />
        </View>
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
  position: { flexShrink: 1, textAlign: 'center' },
  minutes: { flexShrink: 0 },
  bar: { color: appColors.PRIMARY_HALVORN_ORANGE },
  score: {
    ...appTypography.MARK_PRO_STRONG,
    lineHeight: scaleModerate(84),
    textAlign: 'center',
  },
});
