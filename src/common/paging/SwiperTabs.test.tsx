import { act, fireEvent, render, screen } from '@testing-library/react-native';
import SwiperTabs, { type SwiperTabsHandle } from './SwiperTabs';
import { swipeEffect } from './tabSwipe';

const tabs = ['Distance', 'Speed', 'Load'].map((title) => ({ id: title.toLowerCase(), title }));

test('a swipe moves the indicator to the next tab, where it stays, and fades the text', () => {
  const widths = [60, 100, 40];
  expect(swipeEffect(widths, 1, -35)).toEqual({ shift: 35, opacity: 0.5 });
  expect(swipeEffect(widths, 1, -70)).toEqual({ shift: 70, opacity: 0.2 });
  expect(swipeEffect(widths, 1, -71)).toBeUndefined();
  expect(swipeEffect(widths, 1, 80)?.shift).toBe(-80);
  expect(swipeEffect(widths, 1, 81)).toBeUndefined();
  expect(swipeEffect(widths, 2, -40)?.shift).toBe(40);
});

test('a swipe of at least 40 to the left or more than 40 to the right changes the tab, never past the ends', () => {
  jest.useFakeTimers();
  const onTabSelected = jest.fn();
  let strip: SwiperTabsHandle | undefined;
  render(
    <SwiperTabs
      data={tabs}
      selectedTab="Speed"
      onTabSelected={onTabSelected}
      onRef={(handle) => {
        strip = handle;
      }}
    />,
  );
  for (const tab of screen.getAllByRole('tab')) {
    fireEvent(tab, 'layout', { nativeEvent: { layout: { width: 80 } } });
  }
  const swipe = (dx: number) => {
    act(() => strip?.handlePanResponderMove(undefined, { dx }));
    act(() => strip?.handlePanResponderEnd(undefined, { dx }));
    act(() => jest.runOnlyPendingTimers());
  };
  for (const dx of [-40, -40, 40, 41, 41, 41]) swipe(dx);
  expect(onTabSelected.mock.calls.flat()).toEqual(['speed', 'load', 'speed', 'distance']);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('DISTANCE');
  jest.useRealTimers();
});

test('tabs with the same title are selected together', () => {
  render(<SwiperTabs data={[...tabs, { id: 'speed2', title: 'Speed' }]} />);
  for (const title of screen.getAllByText('SPEED')) fireEvent.press(title);
  expect(screen.getAllByRole('tab', { selected: true })).toHaveLength(2);
});
