import { StyleSheet, View } from 'react-native';
import { HalvornText, TabSelector, TabViewPager } from 'ui-components';
import SwiperTabs from '@/common/paging/SwiperTabs';
import { useTabSwipe } from '@/common/paging/useTabSwipe';
import { Example } from '../Example';
import { report } from '../reports';

const metrics = ['Distance', 'Top speed', 'Sprints', 'Sprint distance', 'Power plays', 'Load'];
const tabs = metrics.map((title, id) => ({ id, title }));

/** Tabs that the user can change by a swipe over the content, as on the app's screens with pages. */
const SwipeableTabs = () => {
  const { handlers, setTabs } = useTabSwipe();
  return (
    <>
      <SwiperTabs
        data={tabs}
        selectedTab="Distance"
        onTabSelected={(id) => report('SwiperTabs', id)}
        onRef={setTabs}
      />
      <View {...handlers} style={styles.page}>
        <HalvornText style={{ textAlign: 'center' }}>Swipe here</HalvornText>
      </View>
    </>
  );
};

export const TabSection = () => (
  <>
    <Example name="TabSelector">
      <TabSelector
        tabDataArray={['Week', 'Month', 'Season'].map((name) => ({ key: name, name }))}
        selectedKey="Month"
        onTabSelected={(key) => report('TabSelector', key)}
      />
    </Example>
    <Example name="SwiperTabs: scrolling" isWide>
      <SwipeableTabs />
    </Example>
    <Example name="SwiperTabs: equally wide" isWide>
      <View style={{ height: 80 }}>
        <SwiperTabs
          data={tabs.slice(0, 3)}
          isScrollableList={false}
          onTabSelected={(id) => report('SwiperTabs', id)}
        />
      </View>
    </Example>
    <Example name="TabViewPager" isWide height={220}>
      <TabViewPager tabNames={metrics}>
        {metrics.map((metric) => (
          <HalvornText key={metric} style={{ textAlign: 'center' }}>{`All about: ${metric}`}</HalvornText>
        ))}
      </TabViewPager>
    </Example>
  </>
);

const styles = StyleSheet.create({
  // Otherwise selecting text would end the swipe in a browser.
  page: { padding: 32, userSelect: 'none' },
});
