import { useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, scaleByHeight, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import FieldErrorView from './FieldErrorView';
import TextInputCore, { type TextFieldProps } from './TextInputCore';

interface BoxInputFieldProps extends TextFieldProps {
  showLeftImage?: boolean;
  leftImageSrc?: IconName;
  boxInputTestID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  inputFieldStyle?: StyleProp<ViewStyle>;
  errorStyle?: StyleProp<ViewStyle>;
}

/** A text field in a translucent box, with the error under it. */
const BoxInputField = ({
  showLeftImage = false,
  leftImageSrc,
  boxInputTestID,
  containerStyle,
  inputFieldStyle,
  textInputStyle,
  errorStyle,
  ...field
}: BoxInputFieldProps) => {
  const errorId = useId();
  const { touched, active, valid, error, warning } = field.meta;
  return (
    <View style={containerStyle}>
      <View style={[styles.box, inputFieldStyle, touched && !active && !valid && styles.failing]}>
        {showLeftImage && leftImageSrc && (
          <View style={styles.left}>
            <Icon name={leftImageSrc} style={styles.leftImage} />
          </View>
        )}
        <TextInputCore
          {...field}
          placeholderTextColor={appColors.PRIMARY_HALVORN_WHITE}
          textStyle={() => [appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textInputStyle]}
          testID={boxInputTestID}
          errorId={errorId}
        />
      </View>
      <FieldErrorView style={errorStyle} nativeID={errorId}>
        {touched && (error ?? warning)}
      </FieldErrorView>
    </View>
  );
};

export default BoxInputField;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleByHeight(50),
    paddingVertical: scaleModerate(8),
    paddingHorizontal: scaleModerate(10),
    borderRadius: 3,
    borderWidth: scaleModerate(1),
    borderColor: 'transparent',
    backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}10`,
  },
  failing: { borderColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
  left: { minWidth: '16%', alignItems: 'center' },
  leftImage: { marginLeft: scaleModerate(20), marginRight: scaleModerate(10) },
});
