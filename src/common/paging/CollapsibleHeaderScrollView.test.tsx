import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import CollapsibleHeaderScrollView, { type CollapsibleHeaderHandle } from './CollapsibleHeaderScrollView';

const TRAVEL = 100;

test.each([
  ['after a short swipe', 40, 1],
  ['after one far beyond the header', 900, 1],
  ['but not below an open header', 0, 0],
])('a change of tabs shows the start of the content, %s', (_when, offset, times) => {
  jest.useFakeTimers();
  let header: CollapsibleHeaderHandle | undefined;
  render(
    <CollapsibleHeaderScrollView
      expandedHeader={() => null}
      body={() => null}
      maxHeaderHeight={TRAVEL + 50}
      minHeaderHeight={50}
      onRef={(handle) => {
        header = handle;
      }}
    />,
  );
  const content = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.spyOn(content.instance, 'scrollTo');
  fireEvent(content, 'scroll', { nativeEvent: { contentOffset: { x: 0, y: offset } } });
  act(() => jest.runAllTimers());
  scrollTo.mockClear();
  header?.scrollToOpenValue();
  expect(scrollTo.mock.calls).toEqual(Array(times).fill([{ y: TRAVEL, animated: true }]));
  jest.useRealTimers();
});
