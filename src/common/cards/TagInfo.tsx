import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { scaleModerate, Tag } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

type TagInfoProps = {
  text: string;
  icon?: ReactNode;
  /** Set this for texts in which upper and lower case matter, such as a discount code. */
  ignoreUppercase?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const TagInfo = ({ text, icon, ignoreUppercase, style, textStyle }: TagInfoProps) => (
  <Tag
    value={ignoreUppercase ? text : text.toUpperCase()}
    leftIcon={icon}
    style={[styles.tag, style]}
    textStyle={[appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, textStyle]}
  />
);

const styles = StyleSheet.create({
  tag: {
    height: 'auto',
    margin: 0,
    paddingLeft: scaleModerate(8),
    paddingRight: scaleModerate(12),
    paddingVertical: scaleModerate(5),
    borderRadius: scaleModerate(15),
    backgroundColor: appColors.SEMANTIC_INFORMATION_BLUE_DARK,
  },
});

export default TagInfo;
