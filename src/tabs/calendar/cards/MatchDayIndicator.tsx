import type { StyleProp, TextStyle } from 'react-native';
import { calcMatchDayIndicator } from '@/calendar/daysUntilMatch';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';

interface MatchDayIndicatorProps {
  selectedDay: number;
  /** The days of the next planned matches, earliest first. */
  nextPlannedMatchDays: readonly number[];
  previousMatchDay: number | null;
  textStyle?: StyleProp<TextStyle>;
}

/** Shows the number of days to the nearest match in coaches' notation, such as "M-2". */
export const MatchDayIndicator = ({
  selectedDay,
  nextPlannedMatchDays,
  previousMatchDay,
  textStyle,
}: MatchDayIndicatorProps) => (
  <BodyText style={[appTypography.MARK_PRO_STRONG, textStyle]}>
    {calcMatchDayIndicator(selectedDay, nextPlannedMatchDays, previousMatchDay)}
  </BodyText>
);
