import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import CollapsibleHeaderScrollView, { type CollapsibleHeaderHandle } from './CollapsibleHeaderScrollView';

const TRAVEL = 100;

test.each([
  ['scrolls to the start of the content after a short swipe', 40, 1],
  ['scrolls to the start of the content from far below the header', 900, 1],
  ['does not scroll while the header is open', 0, 0],
])('a change of tabs %s', (_case, offset, times) => {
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
