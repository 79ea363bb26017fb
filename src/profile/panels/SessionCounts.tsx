import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import { translate } from '@/i18n/translate';

interface SessionCountsProps {
  sessionCount?: number;
  trainingCount?: number;
  gameCount?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** Applies to both the numbers and the words. */
  textStyle?: StyleProp<TextStyle>;
}

/** How many sessions, trainings and games a player or a squad has had. */
export const SessionCounts = ({
  sessionCount,
  trainingCount,
  gameCount,
  containerStyle,
  textStyle,
}: SessionCountsProps) => {
  const column = (count: number | undefined, name: string) => (
    <View style={styles.column}>
      <BodyText style={[styles.count, textStyle]} numberOfLines={1}>
        {formatNumber(count)}
      </BodyText>
      <BodyText style={[styles.name, textStyle]} numberOfLines={1}>
        {name}
      </BodyText>
    </View>
  );
  return (
    <View style={[styles.row, containerStyle]}>
      {column(sessionCount, translate('common.Sessions'))}
      {column(trainingCount, translate('common.Training'))}
      {column(gameCount, translate('common.Games'))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  count: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, marginBottom: scaleByHeight(5) },
  name: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
});
