import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import TagInfo from '@/common/cards/TagInfo';
import appColors from '@/common/styles/appColors';

interface ArticleTagProps {
  text: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** What an article is about, in a word. */
export const ArticleTag = ({ text, style }: ArticleTagProps) =>
  text && <TagInfo text={text} style={[styles.tag, style]} textStyle={styles.text} />;

const styles = StyleSheet.create({
  tag: { paddingLeft: scaleModerate(12), backgroundColor: appColors.PRIMARY_HALVORN_WHITE },
  text: { color: appColors.PRIMARY_HALVORN_BLACK },
});
