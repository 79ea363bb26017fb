import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { translateUnit } from '@/i18n/translate';

interface SplitFigureProps {
  title: string;
  value: number | undefined;
  unit: string;
  /** The direction in which the team played. Without it, no arrow is drawn. */
  direction?: 'up' | 'down';
  skipAnimation: boolean;
}

/** Shows the value of one half or of the whole session. */
export const SplitFigure = ({ title, value, unit, direction, skipAnimation }: SplitFigureProps) => (
  <View style={styles.figure}>
    <BodyText style={styles.title}>{title}</BodyText>
    <View style={styles.value}>
      <AnimatedNumber
        value={value}
        skipAnimation={skipAnimation}
        style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}
      />
      {value !== undefined && (
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1}>{translateUnit(unit)}</BodyText>
      )}
    </View>
    {direction && <Icon name={direction === 'up' ? 'arrowUp' : 'arrowDown'} />}
  </View>
);

const styles = StyleSheet.create({
  figure: { flex: 1, alignItems: 'center' },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: scaleModerate(4) },
});
