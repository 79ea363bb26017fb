import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import type { DaySessionCard } from '@/calendar/DayCards';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppDispatch } from '@/core/store/hooks';
import { timeOfDay } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { removeSession } from '@/sessions/removeSession';

const track = (label: string) => Analytics.trackEvent(screens.SessionCard, label);

/** The card of a synced session that has no type and times yet. */
export const UncategorizedSessionCard = ({ session }: { session: DaySessionCard }) => {
  const dispatch = useAppDispatch();
  const { sessionId, startTime } = session;
  /** The start time distinguishes the day's cards, which all have the same title. */
  const start = timeOfDay(startTime);

  const setUp = () => {
    if (ensureOnline()) {
      router.open('sessionSetup', { sessionId, isCalendarFlow: true });
    }
  };
  const remove = () => {
    if (ensureOnline()) {
      track('Delete Session pressed');
      dispatch(removeSession(sessionId, startTime));
    }
  };
  const showOptions = () => {
    track('More Options Pressed');
    showMoreOptions([
      { text: translate('common.Edit Session'), onPress: setUp },
      { text: translate('common.Delete session'), style: 'destructive', onPress: remove },
    ]);
  };

  return (
    <CardContainer
      title={translate('common.Uncategorized')}
      icon={<MoreOptionsButton onPress={showOptions} what={start} />}
      testID="uncategorizedSessionCard"
    >
      <BodyText style={styles.start}>{start}</BodyText>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1}>
        {translate('uncategorizedSessionCard.Get more data insight')}
      </BodyText>
      <BodyText style={styles.text}>
        {translate(
          'uncategorizedSessionCard.Give us extra details to ensure more accurate performance insights and data',
        )}
      </BodyText>
      <MainButton
        primary
        icon="icon24PxPlus"
        accessibilityLabel={actionLabel(translate('common.Add details'), start)}
        onPress={() => {
          track(events.goToSessionDetails);
          setUp();
        }}
      >
        {translate('common.Add details')}
      </MainButton>
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  start: { marginBottom: scaleModerate(8) },
  text: { marginVertical: scaleModerate(16) },
});
