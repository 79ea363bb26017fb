import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface SectionTitleProps {
  title: string;
  subTitle: string;
  style?: StyleProp<ViewStyle>;
  /** The style of both lines. They are black by default. */
  textStyle?: StyleProp<TextStyle>;
}

/** A heading, the `subTitle`, below a small caption, the `title`. */
export const SectionTitle = ({ title, subTitle, style, textStyle }: SectionTitleProps) => (
  <View style={[styles.section, style]}>
    <BodyText style={[styles.title, textStyle]}>{title}</BodyText>
    <BodyText style={[styles.subTitle, textStyle]} isHeading>
      {subTitle}
    </BodyText>
  </View>
);

const styles = StyleSheet.create({
  section: {
    marginHorizontal: scaleModerate(20),
    paddingTop: scaleByHeight(14),
    paddingBottom: scaleByHeight(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appColors.GREYS_GREY_4,
  },
  title: appTypography.MARK_PRO_LIGHT_THEME_CAPTION_CAPTION_1_BOLD,
  subTitle: appTypography.MARK_PRO_LIGHT_THEME_HEADING_HEADING_1,
});
