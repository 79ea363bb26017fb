import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tag } from 'ui-components/cards/Tag';
import { scaleModerate } from 'ui-components/theme/scale';

interface TagRowProps {
  tags: readonly string[];
  /** Shown before the tags. */
  children?: ReactNode;
}

export const TagRow = ({ tags, children }: TagRowProps) => (
  <View style={styles.row}>
    {children}
    {tags.map((tag) => (
      <Tag key={tag} value={tag} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  // Makes up for the margin of the tags, so that they line up with the texts.
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -scaleModerate(4) },
});
