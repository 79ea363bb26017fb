import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornOneCard } from 'ui-components/cards/HalvornOneCard';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { TagRow } from './TagRow';

interface TrainingPlanOverviewCardProps {
  heading: string | undefined;
  numberWeeks: number | undefined;
  numberWeeksText: string;
  daysPerWeek: number | undefined;
  daysPerWeekText: string;
  minsPerDay: number | undefined;
  minsPerDayText: string;
  tags: readonly string[] | null;
  style?: StyleProp<ViewStyle>;
}

interface ValueBlockProps {
  value: number | undefined;
  label: string;
  style: StyleProp<ViewStyle>;
}

/** Allows a line break after the slash in a long label. */
const breakable = (label: string) => label.replace('/', '/\u200B');

const ValueBlock = ({ value, label, style }: ValueBlockProps) => (
  <View style={[styles.block, style]}>
    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}>{value}</HalvornText>
    <HalvornText style={styles.label}>{breakable(label)}</HalvornText>
  </View>
);

/** Sums up a plan in three numbers. */
export const TrainingPlanOverviewCard = ({
  heading,
  tags,
  style,
  ...values
}: TrainingPlanOverviewCardProps) => (
  <HalvornOneCard ignoreHeader cardContainerStyle={style} cardBodyStyle={styles.body}>
    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2} isHeading>
      {heading}
    </HalvornText>
    {tags && tags.length > 0 && <TagRow tags={tags} />}
    <View style={styles.values}>
      <ValueBlock value={values.numberWeeks} label={values.numberWeeksText} style={styles.first} />
      <ValueBlock value={values.daysPerWeek} label={values.daysPerWeekText} style={styles.later} />
      <ValueBlock value={values.minsPerDay} label={values.minsPerDayText} style={styles.later} />
    </View>
  </HalvornOneCard>
);

const styles = StyleSheet.create({
  body: { gap: scaleModerate(12) },
  values: { flexDirection: 'row', marginTop: scaleModerate(4) },
  block: { flexShrink: 1, alignItems: 'center', paddingHorizontal: scaleModerate(6) },
  first: { flexGrow: 1, flexShrink: 0 },
  later: { flexGrow: 2, borderLeftWidth: 1, borderLeftColor: uiKitColors.PRIMARY_HALVORN_WHITE },
  label: { ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
});
