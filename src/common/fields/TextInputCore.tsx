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
import { fieldErrorProps } from '@/platform/controls/screenReader';

export interface TextFieldProps
  extends FieldProps<string | number>,
    Omit<TextInputProps, 'style' | 'value' | 'defaultValue' | 'onChange' | 'onChangeText'> {
  /** A unit after the value. It is hidden while the field has the focus. */
  append?: string;
  /** Hides the text. Once the user has typed something, an eye icon lets them show it. */
  secureTextEntry?: boolean;
  /** Shows a tick while the value is valid. */
  showCheck?: boolean;
  /** Hides a space that is typed into the empty field. */
  cleanSpaceBefore?: boolean;
  /** The name to pass to the form's `focusField`. By default, this is the field's own name. */
  refField?: string;
  textInputStyle?: StyleProp<TextStyle>;
}

interface TextInputCoreProps extends Omit<TextFieldProps, 'textInputStyle'> {
  /** Returns the text's style, which may depend on whether the field is empty. */
  textStyle: (shownText: string) => StyleProp<TextStyle>;
  /** The `nativeID` of the error message. */
  errorId: string;
}

/** The text input with its tick and eye icons. Every kind of text field is built on it. */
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
  /** What the user has typed since the field got the focus. */
  const [typed, setTyped] = useState('');
  const setInput = useSetInput();
  const isSubmitting = useIsSubmitting();

  const value = String(input.value);
  // The value may contain the unit, which is shown separately. What the user is typing is never changed, even if it
  // contains the same letters.
  const withoutUnit = typed === value ? value : value.replace(append, '');
  const shownText = cleanSpaceBefore && withoutUnit.length === 1 ? withoutUnit.trim() : withoutUnit;
  const style = textStyle(shownText);

  return (
    <>
      <View style={styles.container}>
        <TextInput
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          accessibilityLabel={rest.placeholder}
          // Typing replaces the old number. Otherwise "3" typed after "0" would give "03", which is not a valid
          // score.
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
          {...fieldErrorProps(meta.touched ? meta.error : undefined, errorId)}
          style={withFontFile(StyleSheet.flatten([styles.input, style]))}
        />
        {append !== '' && withoutUnit !== '' && !meta.active && (
          // The unit is drawn over the input. If it were part of the text, it would still be there when an iPhone
          // selects the text on focus.
          <View style={styles.unit} pointerEvents="none">
            <BodyText style={[style, styles.invisible]}>{withoutUnit}</BodyText>
            <BodyText style={style}>{append}</BodyText>
          </View>
        )}
      </View>
      {showCheck && !secureTextEntry && meta.valid && <Tick />}
      {secureTextEntry && meta.dirty && (
        <Touchable
          onPress={() => setIsHidden(!isHidden)}
          hitSlop={touchSlop(EYE_SIZE, EYE_SIZE)}
          accessibilityLabel={
            isHidden ? translate('common.Show password') : translate('common.Hide password')
          }
          testID={`${input.name}Eye`}
        >
          <Icon name={isHidden ? 'eye' : 'eye-slash'} size={EYE_SIZE} />
        </Touchable>
      )}
    </>
  );
};

export default TextInputCore;

const EYE_SIZE = 16;

export const Tick = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.tick, style]}>
    <Icon name="tickWhite" />
  </View>
);

const styles = StyleSheet.create({
  // Without this, a browser's input would push the tick out of a narrow field.
  container: { flex: 5, alignSelf: 'center', minWidth: 0 },
  unit: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center' },
  /** An invisible copy of the value. It pushes the unit to the end of the value. */
  invisible: { opacity: 0 },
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
