import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import { ListItem, type ListItemProps } from './ListItem';

type ListItemListViewProps = {
  data: readonly Pick<ListItemProps, 'title' | 'value'>[];
  scrollEnabled?: boolean;
};

export const ListItemListView = ({ data, scrollEnabled }: ListItemListViewProps) => (
  <FlatList
    data={data}
    scrollEnabled={scrollEnabled}
    keyExtractor={(_item, index) => String(index)}
    renderItem={({ item: { title, value } }) => (
      <View style={styles.row}>
        <ListItem title={title} value={value} />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  row: {
    margin: scaleModerate(16),
  },
});
