import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import FieldCaption from '@/common/fields/FieldCaption';
import { SportPositionPicker } from '@/common/fields/SportPositionPicker';
import type { FieldProps } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import type { SubPosition } from '@/core/reference/Position';
import { COACH_SUB_POSITION } from '@/core/reference/positionSlice';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';

interface PositionPickerProps extends FieldProps<number> {
  positions: readonly SubPosition[];
  /** Shown while nothing is chosen. */
  placeholder: string;
  heading?: string;
  /** Marks an error by a red heading instead of a message. */
  labelAsError?: boolean;
  /** True if the last of the `positions` is the coach. Sub-accounts can't choose it: their team has one. */
  allowCoach?: boolean;
  userType?: number;
  /** Hides the heading and the underline. */
  isBuildProfile?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  headingStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** Lets the user choose the player's position from those of a sport. */
export const PositionPicker = ({
  input,
  meta,
  positions,
  placeholder,
  heading = '',
  labelAsError = false,
  allowCoach = false,
  userType,
  isBuildProfile = false,
  containerStyle,
  headingStyle,
  textStyle,
  accessibilityLabel,
  testID,
}: PositionPickerProps) => {
  const offered = allowCoach && isStrvSubAccount(userType) ? positions.slice(0, -1) : positions;
  const items = [
    { key: 0, value: 0, label: `${translate('common.Select your position')}...` },
    ...offered.map(({ subPositionId, subPosition }) => ({
      key: subPositionId,
      value: subPositionId,
      label: subPosition,
    })),
  ];

  /** Shown for a value that is not on the list. */
  const unlisted =
    input.value === COACH_SUB_POSITION
      ? translate('common.coach').toUpperCase()
      : translate('positionPicker.Not Set');

  const message = meta.error ?? meta.warning;

  return (
    <View style={containerStyle}>
      {!isBuildProfile &&
        (message && (meta.touched || meta.dirty) ? (
          <FieldCaption isError>{labelAsError ? heading : message}</FieldCaption>
        ) : (
          <FieldCaption style={headingStyle}>{meta.valid && heading}</FieldCaption>
        ))}
      <SportPositionPicker
        heading={translate('common.Position')}
        value={input.value}
        onValueChange={(value) => input.onChange(Number(value))}
        placeholder={input.value === '' ? placeholder : unlisted}
        textStyle={textStyle}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
      >
        {items}
      </SportPositionPicker>
      {!isBuildProfile && <View style={[styles.underline, message && meta.touched && styles.failing]} />}
    </View>
  );
};

const styles = StyleSheet.create({
  underline: {
    height: 1,
    marginTop: scaleModerate(8),
    backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}66`,
  },
  failing: { backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
