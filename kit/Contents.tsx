import { StyleSheet, View } from 'react-native';
import { HalvornText, Icon, TabSelector, Touchable } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { availableLocale } from '@/i18n/availableLocale';
import { getCurrentLanguage } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';

const platforms = [
  { key: '', name: 'Android' },
  { key: 'ios', name: 'iOS' },
];

const languages = availableLocale.map(({ localeISO }) => ({ key: localeISO, name: localeISO }));

/** The choice is part of the page's address, so that it stays after a reload. */
const choose = (parameter: 'platform' | 'language') => (value: string) => {
  const address = new URL(window.location.href);
  address.searchParams.set(parameter, value);
  window.location.href = address.href;
};

/** The start page. It has a link to each section, and tabs to choose the platform and the language. */
export const Contents = ({ names }: { names: readonly string[] }) => (
  <View style={styles.contents}>
    <TabSelector
      tabDataArray={platforms}
      selectedKey={isIOS() ? 'ios' : ''}
      onTabSelected={choose('platform')}
      style={styles.choice}
    />
    <TabSelector
      tabDataArray={languages}
      selectedKey={getCurrentLanguage()}
      onTabSelected={choose('language')}
      style={styles.choice}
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
  choice: { marginBottom: 16 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: uiKitColors.GREYS_GREY_3,
  },
});
