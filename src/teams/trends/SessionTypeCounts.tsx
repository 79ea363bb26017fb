import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { SessionTypes } from '@/calendar/SessionTypes';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import { translate } from '@/i18n/translate';

interface SessionTypeCountsProps {
  sessionCount?: number;
  trainingCount?: number;
  gameCount?: number;
  /** Undefined for all types. */
  selectedSessionType: number | undefined;
  onSelectedSessionTypeChanged: (sessionType: number | undefined) => void;
}

/** Tabs that show how many sessions of each type a squad had. */
export const SessionTypeCounts = ({
  sessionCount,
  trainingCount,
  gameCount,
  selectedSessionType,
  onSelectedSessionTypeChanged,
}: SessionTypeCountsProps) => {
  const tabs = [
    { sessionType: undefined, count: sessionCount, label: translate('common.Sessions') },
    { sessionType: SessionTypes.training, count: trainingCount, label: translate('common.Training') },
    { sessionType: SessionTypes.game, count: gameCount, label: translate('common.Games') },
  ];
  return (
    <View style={styles.row} role="tablist">
      {tabs.map(({ sessionType, count, label }) => {
        const isSelected = sessionType === selectedSessionType;
        return (
          <Touchable
            key={label}
            style={styles.tab}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => onSelectedSessionTypeChanged(sessionType)}
          >
            <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1} numberOfLines={1}>
              {formatNumber(count)}
            </BodyText>
            <BodyText style={[styles.label, !isSelected && styles.faded]} numberOfLines={1}>
              {label.toUpperCase()}
            </BodyText>
            <View style={[styles.mark, isSelected && styles.selectedMark]} />
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Lets a long word use the space that a short one leaves free.
  tab: { flexGrow: 1, flexShrink: 1, alignItems: 'center', paddingVertical: scaleModerate(4) },
  label: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD,
  faded: { opacity: 0.7 },
  mark: { width: 16, height: 4, borderRadius: 2, marginTop: scaleModerate(6) },
  selectedMark: { backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
});
