import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SquadDayCard, SquadPlannedSession } from '@/calendar/DayCards';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { SquadCompletedSessionCard } from './SquadCompletedSessionCard';
import { SquadPlannedSessionCard } from './SquadPlannedSessionCard';

type SquadSession = SquadDayCard | SquadPlannedSession;

const isPlanned = (session: SquadSession): session is SquadPlannedSession => 'plannedSessionId' in session;

/** A squad's planned session, or its figures for a day that is over. */
export const SquadSessionCard = ({ session }: { session: SquadSession }) => {
  if (isPlanned(session)) {
    return <SquadPlannedSessionCard session={session} />;
  }
  return (
    <>
      <BodyText style={styles.heading}>
        {translate('squadCompletedSessionCard.Squad Session Details')}
      </BodyText>
      <SquadCompletedSessionCard session={session} />
    </>
  );
};

const styles = StyleSheet.create({
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    textAlign: 'center',
    marginHorizontal: scaleModerate(24),
    marginVertical: scaleModerate(25),
  },
});
