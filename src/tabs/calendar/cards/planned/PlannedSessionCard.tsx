import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import type { PlannedSession } from '@/calendar/DayCards';
import { useToday } from '@/calendar/day/useToday';
import { isGame } from '@/calendar/SessionTypes';
import { selectArePlansChanging } from '@/calendar/schedule/whilePlansChange';
import ActionButton from '@/common/buttons/ActionButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { MatchMark } from '@/tabs/calendar/cards/MatchMark';
import { PlannedPicture } from './PlannedPicture';
import { goToPreMatchSetup, showPlannedSessionOptions } from './plannedSessionActions';
import { TargetList } from './TargetList';

const MatchDayReminder = () => (
  <>
    <MatchMark />
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1}>
      {translate('unsetPlannedGameCard.Today is a match day')}
    </BodyText>
    <BodyText style={styles.reminder}>
      {translate("unsetPlannedGameCard.Don't forget to sync your session to view your performance metrics")}
    </BodyText>
  </>
);

/** A planned training or match. If a match has no details yet, the card asks the player to add them. */
export const PlannedSessionCard = ({ session }: { session: PlannedSession }) => {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const isToday = timestampToDayStart(session.time) === useToday();
  const isLocked = useAppSelector(selectArePlansChanging);
  const { gameDetailsAdded, targets = [] } = session;
  const isMatch = isGame(session);
  const lacksDetails = isMatch && !gameDetailsAdded;
  const isHeaderOnly = lacksDetails && !isToday;
  const title = translate(isMatch ? 'common.Match Day' : 'common.Training Day');

  return (
    <CardContainer
      title={title}
      icon={
        !isDemo && (
          <MoreOptionsButton
            disabled={isLocked}
            onPress={() => dispatch(showPlannedSessionOptions(session))}
            what={title}
          />
        )
      }
      cardButton={
        lacksDetails &&
        !isDemo && (
          <ActionButton
            primary
            noFlex
            disabled={isLocked}
            textStyle={styles.smallText}
            accessibilityLabel={actionLabel(translate('common.Add details'), title)}
            onPress={() => goToPreMatchSetup(session)}
          >
            {translate('common.Add details').toUpperCase()}
          </ActionButton>
        )
      }
      ignoreBody={isHeaderOnly}
      cardBodyStyle={!lacksDetails && styles.fullWidth}
      cardContainerStyle={isHeaderOnly && styles.headerOnly}
      testID="plannedSessionCard"
    >
      {lacksDetails ? (
        <MatchDayReminder />
      ) : (
        <>
          <PlannedPicture session={session} />
          {targets.length > 0 && <TargetList targets={targets} isMatch={isMatch} />}
        </>
      )}
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  fullWidth: { padding: 0, paddingTop: scaleModerate(8) },
  headerOnly: { paddingBottom: scaleModerate(20) },
  smallText: appTypography.MARK_PRO_LIGHT_THEME_CAPTION_CAPTION_1_BOLD,
  reminder: { marginTop: scaleModerate(12) },
});
