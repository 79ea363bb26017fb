import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornText, Icon, scaleModerate } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { formatDate } from '@/common/forms/dateText';
import { timestampToMillis } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import type { LeaderboardRecord } from '@/leaderboards/LeaderboardRecord';
import { renderGenderIcon } from './genderIcon';

interface LeaderboardMetaViewProps {
  leaderboard: LeaderboardRecord;
  style?: StyleProp<ViewStyle>;
}

/** A leaderboard's category, and when it was last updated. */
export const LeaderboardMetaView = ({ leaderboard, style }: LeaderboardMetaViewProps) => {
  const genderIcon = renderGenderIcon(leaderboard.filterGender);
  const updatedAt = formatDate(new Date(timestampToMillis(leaderboard.timestampLastRun)), 'HH:mm');
  const caption = (text: string | undefined) => (
    <HalvornText style={styles.text} numberOfLines={1}>
      {text}
    </HalvornText>
  );
  return (
    <View style={[styles.row, style]}>
      <View style={styles.column}>
        {genderIcon && <Icon name={genderIcon} size={scaleModerate(14)} style={styles.icon} />}
        {caption(leaderboard.leaderboardName)}
      </View>
      <View style={styles.column}>{caption(leaderboard.leaderboardCohortName)}</View>
      <View style={[styles.column, styles.whole]}>
        {caption(translate('leaderboardsScreen.Updated {{0}}', [updatedAt]))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleModerate(12) },
  column: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  /** The time is always shown in full; long names are shortened instead. */
  whole: { flexShrink: 0 },
  icon: { marginRight: scaleModerate(4) },
  text: { ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, flexShrink: 1 },
});
