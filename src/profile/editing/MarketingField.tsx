import { StyleSheet } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { TickMark } from 'ui-components/checks/TickMark';
import { TickSquare } from 'ui-components/checks/TickSquare';
import BodyText from '@/common/components/BodyText';
import type { FieldProps } from '@/common/forms/FieldProps';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';

interface MarketingFieldProps extends FieldProps<boolean> {
  displayText?: string;
  accessibilityLabel?: string;
  testID?: string;
}

/** Asks whether the player wants to receive news and offers. */
export const MarketingField = ({
  input,
  displayText = translate('marketingField.Send me the latest news, deals and events from Halvorn One'),
  accessibilityLabel,
  testID,
}: MarketingFieldProps) => {
  const isChecked = input.value === true;
  return (
    <Touchable
      style={styles.row}
      onPress={() => input.onChange(!isChecked)}
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      <TickSquare isTicked={isChecked} style={styles.square}>
        {isChecked && <TickMark />}
      </TickSquare>
      <BodyText style={styles.text}>{displayText}</BodyText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  square: { borderWidth: 1 },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    flex: 1,
    marginLeft: scaleModerate(10),
  },
});
