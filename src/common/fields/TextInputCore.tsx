import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { withFontFile } from 'ui-components/theme/fontStyle';
import BodyText from '@/common/components/BodyText';
import { useIsSubmitting, useSetInput } from '@/common/forms/Field';
import type { FieldProps } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import { invalidProps } from '@/platform/controls/fieldError';

export interface TextFieldProps
  extends FieldProps<string | number>,
    Omit<TextInputProps, 'style' | 'value' | 'defaultValue' | 'onChange' | 'onChangeText'> {
  /** A unit beside the value, gone while the field has the focus. */
  append?: string;
  /** Hides the text; an eye shows it once something was typed. */
  secureTextEntry?: boolean;
  /** A tick while the value is valid. */
  showCheck?: boolean;
  /** Removes leading spaces. */
  cleanSpaceBefore?: boolean;
  /** The name by which the form moves the focus here; the field's own one unless given. */
  refField?: string;
  textInputStyle?: StyleProp<TextStyle>;
}

interface TextInputCoreProps extends Omit<TextFieldProps, 'textInputStyle'> {
  /** The text's style, which may depend on whether there is a text. */
  textStyle: (shownText: string) => StyleProp<TextStyle>;
  /** The `nativeID` of the text that says what is wrong. */
  errorId: string;
}

/** The text input with its tick and eye icons, which every kind of text field wraps. */
const TextInputCore = ({
  input,
  meta,
  append = '',
  secureTextEntry = false,
  showCheck = false,
  cleanSpaceBefore = false,
  refField,
  textStyle,
  errorId,
  editable = true,
  onFocus,
  onBlur,
  ...rest
}: TextInputCoreProps) => {
  const [isHidden, setIsHidden] = useState(true);
  const [typed, setTyped] = useState('');
  const setInput = useSetInput();
  const isSubmitting = useIsSubmitting();

  const value = String(input.value);
  // The unit is not removed from what the user is typing, even if that text ends in the same letters.
  const text = typed === value ? typed : value.replace(append, '');
  const shownText = cleanSpaceBefore && text.length === 1 ? text.trim() : text;
  const style = textStyle(shownText);

  return (
    <>
      <View style={styles.place}>
        <TextInput
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          accessibilityLabel={rest.placeholder}
          // A typed number replaces the old one: "3" typed after "0" would give "03", which is no valid score.
          selectTextOnFocus={rest.inputMode === 'numeric' || rest.inputMode === 'decimal'}
          {...rest}
          ref={(instance) => setInput(refField ?? input.name, instance)}
          editable={editable && !isSubmitting}
          value={shownText}
          onChangeText={(next) => {
            setTyped(next);
            input.onChange(next);
          }}
          onFocus={(event) => {
            input.onFocus();
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setTyped('');
            input.onBlur();
            onBlur?.(event);
          }}
          secureTextEntry={secureTextEntry && isHidden}
          {...invalidProps(meta.touched ? meta.error : undefined, errorId)}
          style={withFontFile(StyleSheet.flatten([styles.input, style]))}
        />
        {append !== '' && text !== '' && !meta.active && (
          // The unit is drawn over the input. If it were part of the text, it would still be there when an iPhone
          // selects the text on focus.
          <View style={styles.unit} pointerEvents="none">
            <BodyText style={[style, styles.unseen]}>{text}</BodyText>
            <BodyText style={style}>{append}</BodyText>
          </View>
        )}
      </View>
      {showCheck && !secureTextEntry && meta.valid && <Tick />}
      {secureTextEntry && meta.dirty && (
        <Touchable
          onPress={() => setIsHidden(!isHidden)}
          hitSlop={touchSlop(EYE, EYE)}
          accessibilityLabel={
            isHidden ? translate('common.Show password') : translate('common.Hide password')
          }
          testID={`${input.name}Eye`}
        >
          <Icon name={isHidden ? 'eye' : 'eye-slash'} size={EYE} />
        </Touchable>
      )}
    </>
  );
};

export default TextInputCore;

const EYE = 16;

export const Tick = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.tick, style]}>
    <Icon name="tickWhite" />
  </View>
);

const styles = StyleSheet.create({
  // A browser's input would push the tick out of a narrow field.
  place: { flex: 5, alignSelf: 'center', minWidth: 0 },
  unit: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center' },
  /** An invisible copy of the value, which pushes the unit to the value's end. */
  unseen: { opacity: 0 },
  input: {
    minHeight: 38,
    paddingVertical: 0,
    paddingLeft: 0,
    color: appColors.PRIMARY_HALVORN_WHITE,
    // A browser's own outline has the style "auto", which ignores the width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  tick: {
    alignSelf: 'center',
    alignItems: 'flex-end',
    paddingLeft: scaleModerate(10),
    marginRight: scaleModerate(10),
  },
});
