import { useEffect, useRef, useState } from 'react';
import { type SheetHandle, TabViewPager } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useAppSelector } from '@/core/store/hooks';
import { LiveDivider } from '@/teams/live/LiveDivider';
import { selectSortedDataMetrics } from '@/teams/live/liveSessionSelectors';
import { ParameterPage } from '@/teams/live/ParameterPage';
import { SortOrderSheet } from '@/teams/live/SortOrderSheet';

/** How often the screen checks which devices have stopped answering. */
const CLOCK_MS = 5000;

const useNow = () => {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), CLOCK_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
};

const DataHeader = ({ openModal }: { openModal: () => void }) => (
  <>
    <ScreenHeader
      headerText="Split"
      leftIcon="sort"
      leftIconFunc={openModal}
      leftAccessibilityLabel="Select Sort Order"
    />
    <LiveDivider />
  </>
);

/** Shows every device's values, with a page for each parameter. */
export const LiveDataScreen = () => {
  const pages = useAppSelector(selectSortedDataMetrics);
  const sortSheet = useRef<SheetHandle>(null);
  const now = useNow();
  return (
    <SafeAreaScreen testID="liveDataScreen">
      <DataHeader openModal={() => sortSheet.current?.open()} />
      <TabViewPager
        tabNames={pages.map(({ shortName }) => shortName)}
        tabsOnScreen={3}
        tabsBefore={1}
        isLarge
      >
        {pages.map((page) => (
          <ParameterPage key={page.id} page={page} now={now} />
        ))}
      </TabViewPager>
      <SortOrderSheet modalRef={sortSheet} />
    </SafeAreaScreen>
  );
};
