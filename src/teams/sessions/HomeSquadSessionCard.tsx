import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { SessionTypes } from '@/calendar/SessionTypes';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import { scoreOf } from '@/core/reference/score';
import { router } from '@/core/router/router';
import { MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import { formatDateFromUnix, formatNumber } from '@/i18n/format';
import { pluralKey, translate } from '@/i18n/translate';
import type { LatestSquadDay } from '@/sessions/latest/LatestSquadDay';
import { SquadHeading } from './SquadHeading';
import { minutesOf } from './squadCardTexts';

/** The day's title, and beside it a game's score if it was entered, or else the minutes. */
const headerOf = (day: LatestSquadDay) => {
  const { sessionType, title = '', minsPlayed = '' } = day;
  if (sessionType === SessionTypes.training) {
    return { title: translate('common.Training'), detail: minutesOf(day) };
  }
  return { title, detail: scoreOf(day) || String(minsPlayed) };
};

/** A summary of a squad's latest day. A tap opens the whole day. */
export const HomeSquadSessionCard = ({ squadCard }: { squadCard: LatestSquadDay }) => {
  const { squadId, sessionId, isFilter, dayStartTime, playerCount, badgeUrl, teamName, squadName } =
    squadCard;
  const { title, detail } = headerOf(squadCard);
  const players = translate(pluralKey(playerCount, 'common.player', 'common.players'));

  const goToSquadSessionMetrics = () =>
    router.open('squadSessionDetails', {
      squadId,
      dayStartTimestamp: timestampToDayStart(dayStartTime) / MILLIS_IN_SECOND,
      coachSessionFilterId: isFilter ? sessionId : undefined,
      sessionDetail: title,
      extraDetail: detail,
    });

  return (
    <Touchable onPress={goToSquadSessionMetrics}>
      <CardContainer
        title={title}
        headerNoOfLines={2}
        icon={
          <View style={styles.detail}>
            <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}>{detail}</BodyText>
            <Icon name="icon24PxChevronRight" size={scaleModerate(28)} />
          </View>
        }
        testID="homeSquadSessionCard"
        cardContainerStyle={homeCardStyle}
      >
        <SquadHeading badgeUrl={badgeUrl} teamName={teamName} squadName={squadName}>
          <BodyText style={styles.line}>
            {`${formatDateFromUnix(dayStartTime, 'ddd, DD MMM')}    |    ${formatNumber(playerCount)} ${players}`}
          </BodyText>
        </SquadHeading>
      </CardContainer>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(4) },
  line: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, color: appColors.GREYS_GREY_5 },
});
