import { StyleSheet, View } from 'react-native';
import { HalvornText, TabSelector, TabViewPager } from 'ui-components';
import SwiperTabs from '@/common/paging/SwiperTabs';
import { useTabSwipe } from '@/common/paging/useTabSwipe';
import { report } from '../reports';
import { Specimen } from '../Specimen';

const metrics = ['Distance', 'Top speed', 'Sprints', 'Sprint distance', 'Power plays', 'Load'];
const tabs = metrics.map((title, id) => ({ id, title }));

/** Tabs that the user can change by a swipe over the content, as on the app's screens with pages. */
const SwipedTabs = () => {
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
    <Specimen name="TabSelector">
      <TabSelector
        tabDataArray={['Week', 'Month', 'Season'].map((name) => ({ key: name, name }))}
        selectedKey="Month"
        onTabSelected={(key) => report('TabSelector', key)}
      />
    </Specimen>
    <Specimen name="SwiperTabs: a strip" isWide>
      <SwipedTabs />
    </Specimen>
    <Specimen name="SwiperTabs: a row" isWide>
      <View style={{ height: 80 }}>
        <SwiperTabs
          data={tabs.slice(0, 3)}
          isScrollableList={false}
          onTabSelected={(id) => report('SwiperTabs', id)}
        />
      </View>
    </Specimen>
    <Specimen name="TabViewPager" isWide height={220}>
      <TabViewPager tabNames={metrics}>
        {metrics.map((metric) => (
          <HalvornText key={metric} style={{ textAlign: 'center' }}>{`All about: ${metric}`}</HalvornText>
        ))}
      </TabViewPager>
    </Specimen>
  </>
);

const styles = StyleSheet.create({
  // Otherwise selecting text would end the swipe in a browser.
  page: { padding: 32, userSelect: 'none' },
});
