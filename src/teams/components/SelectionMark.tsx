import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';

/** Shows at the end of a row whether it is selected: a tick on an orange disc, or an empty ring. */
export const SelectionMark = ({ isSelected }: { isSelected: boolean }) => (
  <View style={[styles.mark, isSelected && styles.selected]}>
    {isSelected && <Icon name="tickWhite" size={scaleModerate(16)} />}
  </View>
);

const SIZE = scaleModerate(22);

const styles = StyleSheet.create({
  mark: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 2,
    borderColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  selected: {
    borderColor: appColors.PRIMARY_HALVORN_ORANGE,
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
