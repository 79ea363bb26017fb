import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import type { MetricKey } from '@/core/reference/metrics';
import { getSubPositionName } from '@/core/reference/positions';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { formatWithUnit } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { MarkedBar } from '@/teams/components/MarkedBar';
import type { SquadDayRow } from './squadDayRows';
import type { SquadDayProps } from './squadSessionScenes';

interface SquadPlayerSessionCardProps {
  row: SquadDayRow;
  metric: MetricKey;
  day: SquadDayProps;
}

/** Compares a player's day with the squad's best and with the average. A tap opens the player's session. */
export const SquadPlayerSessionCard = ({ row, metric, day }: SquadPlayerSessionCardProps) => {
  const { player, total, percentage, averagePercentage } = row;
  const [played] = player.sessions;
  const position = useAppSelector((state) =>
    getSubPositionName(state.position.subPositions, played?.subpositionID),
  );

  const goToSession = () => {
    Analytics.trackEvent('SquadPlayerSessionCard', 'Go To Session Pressed');
    if (played) {
      router.open('sessionDetails', {
        playerId: player.playerID,
        sessionId: played.sessionID,
        selectedMetric: total && metric,
        playerName: player.displayName,
        playerImage: player.avatarImageUrl ? { uri: player.avatarImageUrl } : null,
        playerPosition: position,
        sessionTitle: day.sessionDetail,
        extraDetail: day.extraDetail,
      });
    } else {
      showAlert(
        translate('error.No Data Available'),
        translate('squadPlayerSessionCard.This player has not uploaded their sessions yet'),
      );
    }
  };

  return (
    <Touchable onPress={goToSession} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.names}>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2} numberOfLines={1}>
            {player.displayName}
          </BodyText>
          <BodyText style={styles.position} numberOfLines={1}>
            {position}
          </BodyText>
        </View>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>
          {formatWithUnit(total?.value, total?.unit)}
        </BodyText>
        <Icon name="icon24PxChevronRight" size={scaleModerate(24)} />
      </View>
      <MarkedBar percentage={percentage} markPercentage={percentage > 0 ? averagePercentage : undefined} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: { paddingHorizontal: scaleModerate(20), paddingVertical: scaleModerate(10), gap: scaleModerate(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8) },
  names: { flex: 1 },
  position: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, color: appColors.GREYS_GREY_5 },
});
