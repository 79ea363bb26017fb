import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import FieldCaption from '@/common/fields/FieldCaption';
import { SportPositionPicker } from '@/common/fields/SportPositionPicker';
import type { FieldMeta, FieldProps } from '@/common/forms/FieldProps';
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
  /** True for soccer, whose `positions` end with the coach. A team's sub-accounts are not offered this one. */
  allowCoach?: boolean;
  userType?: number;
  /** True where a new player builds their profile. The heading and the underline are then hidden. */
  isBuildProfile?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  headingStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

interface CaptionProps extends Required<Pick<PositionPickerProps, 'heading' | 'labelAsError'>> {
  meta: FieldMeta;
  message: string | undefined;
  style: StyleProp<TextStyle>;
}

/** The line above the picker. It stays empty until the user has chosen a position or tried to go on without one. */
const Caption = ({ heading, labelAsError, meta, message, style }: CaptionProps) => {
  if (message && (meta.touched || meta.dirty)) {
    return <FieldCaption isError>{labelAsError ? heading : message}</FieldCaption>;
  }
  return <FieldCaption style={style}>{meta.valid && heading}</FieldCaption>;
};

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
  const hidesCoach = allowCoach && isStrvSubAccount(userType);
  const offered = hidesCoach ? positions.slice(0, -1) : positions;
  const items = [
    { key: 0, value: 0, label: `${translate('common.Select your position')}...` },
    ...offered.map(({ subPositionId, subPosition }) => ({
      key: subPositionId,
      value: subPositionId,
      label: subPosition,
    })),
  ];

  /** Shown for a saved position that is not on the list. */
  const unlistedText =
    input.value === COACH_SUB_POSITION
      ? translate('common.coach').toUpperCase()
      : translate('positionPicker.Not Set');

  const message = meta.error ?? meta.warning;

  return (
    <View style={containerStyle}>
      {!isBuildProfile && (
        <Caption
          heading={heading}
          labelAsError={labelAsError}
          meta={meta}
          message={message}
          style={headingStyle}
        />
      )}
      <SportPositionPicker
        heading={translate('common.Position')}
        value={input.value}
        onValueChange={(value) => input.onChange(Number(value))}
        placeholder={input.value === '' ? placeholder : unlistedText}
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
