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
import { useSetInput } from '@/common/forms/Field';
import type { FieldProps } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import { invalidProps } from '@/platform/controls/fieldError';

export interface TextFieldProps
  extends FieldProps<string | number>,
    Omit<TextInputProps, 'style' | 'value' | 'defaultValue' | 'onChange' | 'onChangeText'> {
  /** A unit behind the value, gone while the field has the focus. */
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
  onFocus,
  onBlur,
  ...rest
}: TextInputCoreProps) => {
  const [isHidden, setIsHidden] = useState(true);
  const [typed, setTyped] = useState('');
  const setInput = useSetInput();

  const value = String(input.value);
  const bare = value.replace(append, '');
  // What is being typed must not change, even when it ends in the unit.
  const edited = typed === value ? typed : bare;
  const text = meta.active ? edited : bare && `${bare}${append}`;
  const shownText = cleanSpaceBefore && text.length === 1 ? text.trim() : text;

  return (
    <>
      <TextInput
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        accessibilityLabel={rest.placeholder}
        // A new figure takes the place of the one that stands there: "3" typed behind a "0" would be no score.
        selectTextOnFocus={rest.inputMode === 'numeric' || rest.inputMode === 'decimal'}
        {...rest}
        ref={(instance) => setInput(refField ?? input.name, instance)}
        value={shownText}
        onChangeText={(next) => {
          setTyped(next);
          input.onChange(next);
        }}
        onFocus={(event) => {
          setTyped('');
          input.onFocus();
          onFocus?.(event);
        }}
        onBlur={(event) => {
          input.onBlur();
          onBlur?.(event);
        }}
        secureTextEntry={secureTextEntry && isHidden}
        {...invalidProps(meta.touched ? meta.error : undefined, errorId)}
        style={withFontFile(StyleSheet.flatten([styles.input, textStyle(shownText)]))}
      />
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
  input: {
    flex: 5,
    alignSelf: 'center',
    // A browser's input would push the tick out of a narrow field.
    minWidth: 0,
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
