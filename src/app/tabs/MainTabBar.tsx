import { BottomTabBarHeightCallbackContext, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { use, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { english } from '@/core/config/AppConfig';
import { keyOfRouteName } from '@/core/router/routeNames';
import type { SceneState } from '@/core/router/sceneState';
import { useAppSelector } from '@/core/store/hooks';
import { useInsets } from '@/platform/screen/insets';
import { CONTENTFUL_GET_ALL_CONTENT } from '@/training/contentHub/contentHubEndpoints';
import { hidesTabBar } from './hidesTabBar';
import { type TabKey, tabIcons } from './tabIcons';

const BAR_HEIGHT = scaleModerate(62);

/** Widens each tab's touch area, since thumbs often land just beside a tab. */
const TOUCH_SLOP = { left: 15, right: 15, top: 5, bottom: 5 };

/**
 * Whether the user sees the articles. They are only in English and only about soccer, and some builds have none.
 */
const useIsContentHubShown = () =>
  useAppSelector(
    ({ profile, userData }) =>
      CONTENTFUL_GET_ALL_CONTENT !== undefined &&
      profile.profileData?.isSoccer === true &&
      userData.language === english,
  );

/** The bar under the tabs. It is hidden while a scene uses the whole screen. */
export const MainTabBar = ({ state, navigation }: BottomTabBarProps) => {
  const isContentHubShown = useIsContentHubShown();
  const language = useAppSelector(({ userData }) => userData.forceRenderLang);
  const { bottom } = useInsets();
  const reportHeight = use(BottomTabBarHeightCallbackContext);
  const isHidden = hidesTabBar(state as SceneState);
  const height = isHidden ? 0 : BAR_HEIGHT + bottom;
  useEffect(() => reportHeight?.(height), [reportHeight, height]);

  if (isHidden) {
    return null;
  }
  return (
    <View style={[styles.bar, { height, paddingBottom: bottom }]} role="tablist">
      {state.routes.map((route, index) => {
        const tab = keyOfRouteName(route.name) as TabKey;
        if (tab === 'contentHub' && !isContentHubShown) {
          return null;
        }
        const focused = index === state.index;
        const TabIcon = tabIcons[tab];
        const press = () => {
          const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
          if (!focused && !event.defaultPrevented) {
            navigation.navigate(route.name);
          }
        };
        return (
          <Pressable
            key={route.key}
            style={styles.tab}
            hitSlop={TOUCH_SLOP}
            role="tab"
            aria-selected={focused}
            onPress={press}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
          >
            <TabIcon key={language} focused={focused} />
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: appColors.GREYS_GREY_1,
    borderTopColor: appColors.GREYS_GREY_4,
    borderTopWidth: 1,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
