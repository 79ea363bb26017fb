import { StyleSheet } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { SelectionMark } from './SelectionMark';

interface ChoiceRowProps {
  name: string;
  isSelected: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** A team or a squad in a list from which the user chooses one. */
export const ChoiceRow = ({ name, isSelected, isDisabled = false, onPress }: ChoiceRowProps) => (
  <Touchable
    onPress={onPress}
    disabled={isDisabled}
    accessibilityRole="radio"
    aria-checked={isSelected}
    style={styles.row}
  >
    <BodyText style={styles.name}>{name}</BodyText>
    <SelectionMark isSelected={isSelected} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(16),
    marginHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(16),
    // The next row's top line covers this row's bottom line. A negative top margin would cut off the first row.
    marginBottom: -StyleSheet.hairlineWidth,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.GREYS_GREY_3,
  },
  // Without `minWidth`, a browser would not break a long word, and the mark would be out of view.
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, flex: 1, minWidth: 0 },
});
