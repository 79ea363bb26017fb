import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { showInCalendar } from '@/calendar/showInCalendar';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import { MetricView } from '@/common/components/MetricView';
import appTypography from '@/common/styles/appTypography';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { formatDateFromUnix } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import type { LatestSession } from '@/sessions/latest/LatestSessionInfo';
import { isTraining, resultOf, shownValueOf } from './sessionFigures';

/** Further taps within this time do nothing, so that the calendar opens only once. */
const JUMP_PAUSE_MS = 3000;

const useJumpToSession = ({ sessionId, startTime }: LatestSession) => {
  const dispatch = useAppDispatch();
  const jumpedAt = useRef(0);
  return () => {
    Analytics.trackEvent(
      'HomeScreen',
      'Latest Session Pressed',
      new AnalyticsEvent(AnalyticsEventNames.latestSessionPressed),
    );
    if (Date.now() - jumpedAt.current >= JUMP_PAUSE_MS) {
      jumpedAt.current = Date.now();
      dispatch(showInCalendar(startTime, sessionId));
    }
  };
};

/** The player's latest session with its result and figures. */
export const LatestSessionCard = ({ session }: { session: LatestSession }) => {
  const jump = useJumpToSession(session);
  return (
    <CardContainer
      shareable
      title={session.title}
      headerNoOfLines={2}
      icon={<Icon name={isTraining(session) ? 'stopwatch' : 'icon24PxAllSports'} />}
      testID="latestSessionCard"
      cardContainerStyle={homeCardStyle}
    >
      <BodyText style={styles.date}>{formatDateFromUnix(session.startTime, 'DD MMMM YYYY')}</BodyText>
      <BodyText style={styles.result} numberOfLines={1} adjustsFontSizeToFit>
        {resultOf(session)}
      </BodyText>
      <View style={styles.metrics}>
        {session.metrics.map((metric) => {
          const { key, name = '', unit } = metric;
          return (
            <MetricView
              key={key ?? name}
              name={getMetricDisplayNameLocalised(name)}
              value={shownValueOf(metric)}
              unit={unit && translateUnit(unit)}
            />
          );
        })}
      </View>
      <View style={styles.buttons}>
        <MainButton
          secondary
          icon="icon24PxDetails"
          buttonTestID="sessionDetailsButton"
          accessibilityLabel={actionLabel(translate('latestSessionCard.Details'), session.title)}
          onPress={jump}
        >
          {translate('latestSessionCard.Details')}
        </MainButton>
        <MainButton
          primary
          buttonTestID="viewAllSessionsButton"
          onPress={() => router.open('sessionsListScreen')}
        >
          {translate('homeScreen.View all sessions')}
        </MainButton>
      </View>
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  date: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
  result: {
    ...appTypography.MARK_PRO_STRONG,
    lineHeight: scaleModerate(84),
    textAlign: 'center',
  },
  metrics: { flexDirection: 'row', marginTop: scaleModerate(12) },
  buttons: { marginTop: scaleModerate(24), gap: scaleModerate(12) },
});
