import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import TagInfo from '@/common/cards/TagInfo';
import appColors from '@/common/styles/appColors';

interface ArticleTagProps {
  text: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** A short label that says what an article is about. */
export const ArticleTag = ({ text, style }: ArticleTagProps) =>
  text && <TagInfo text={text} style={[styles.tag, style]} textStyle={styles.text} />;

const styles = StyleSheet.create({
  tag: { paddingLeft: scaleModerate(12), backgroundColor: appColors.PRIMARY_HALVORN_WHITE },
  text: { color: appColors.PRIMARY_HALVORN_BLACK },
});
