import { StyleSheet, View } from 'react-native';
import { HalvornText, Icon, TabSelector, Touchable } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { isIOS } from '@/platform/device/os';

const looks = [
  { key: '', name: 'Android' },
  { key: '?platform=ios', name: 'iOS' },
];

/** The way to each section, and to the other system's look. */
export const Contents = ({ names }: { names: readonly string[] }) => (
  <View style={styles.contents}>
    <TabSelector
      tabDataArray={looks}
      selectedKey={looks[isIOS() ? 1 : 0]?.key}
      onTabSelected={(query) => {
        window.location.href = window.location.pathname + query;
      }}
      style={styles.looks}
    />
    {names.map((name) => (
      <Touchable
        key={name}
        accessibilityRole="link"
        onPress={() => {
          window.location.hash = name;
        }}
        style={styles.entry}
      >
        <HalvornText style={uiKitTypography.HEADING_5}>{name}</HalvornText>
        <Icon name="icon24PxChevronRight" />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  contents: { paddingHorizontal: 16 },
  looks: { marginBottom: 16 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: uiKitColors.GREYS_GREY_3,
  },
});
