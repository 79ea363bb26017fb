import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView, Text } from 'react-native';
import CarouselPager from './CarouselPager';

const WIDTH = 300;

const show = (props: Partial<ComponentProps<typeof CarouselPager<string>>>) => {
  const calls: string[] = [];
  render(
    <CarouselPager
      data={['a', 'b', 'c']}
      renderItem={({ item }) => <Text>{item}</Text>}
      pagerItemWidth={WIDTH}
      pagerViewWidth={WIDTH}
      pagerViewHeight="100%"
      showArrows
      carouselPageChanged={(page) => calls.push(`page ${page}`)}
      pageSwiped={() => calls.push('swiped')}
      onLastPageSwipe={() => calls.push('last')}
      {...props}
    />,
  );
  return calls;
};

const pressLeft = () => fireEvent.press(screen.getByTestId('carouselLeftArrow'));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['leads to the last page', {}, ['page 2']],
  ['stays there without looping', { disableLoop: true }, ['page 0']],
  ['does nothing when disabled', { isDisabled: true }, []],
  ['does nothing without pages', { data: [] }, []],
])('the left arrow on the first page %s', (_case, props, expected) => {
  const calls = show(props);
  pressLeft();
  expect(calls).toEqual(expected);
});

test('a page change is reported once the page has come to rest', () => {
  const calls = show({ hideOnLast: true });
  const scrollTo = (x: number) =>
    fireEvent(screen.UNSAFE_getByType(ScrollView), 'scroll', { nativeEvent: { contentOffset: { x, y: 0 } } });
  scrollTo(WIDTH * 1.2);
  act(() => jest.advanceTimersByTime(50));
  scrollTo(WIDTH * 2);
  expect(calls).toEqual([]);
  act(() => jest.runAllTimers());
  expect(calls).toEqual(['swiped', 'page 2', 'last']);
  expect(screen.queryByTestId('carouselLeftArrow')).toBeNull();
});

test('a page that the user pulls back while the next one slides in is reported as shown again', () => {
  const calls = show({});
  fireEvent.press(screen.getByTestId('carouselRightArrow'));
  const view = screen.UNSAFE_getByType(ScrollView);
  for (const x of [0.6, 0.3, 0]) {
    fireEvent(view, 'scroll', { nativeEvent: { contentOffset: { x: x * WIDTH, y: 0 } } });
  }
  act(() => jest.runAllTimers());
  expect(calls).toEqual(['page 1', 'swiped', 'page 0']);
});

test("the user can't go beyond `lastPage`, though there is a dot for every page", () => {
  const calls = show({ lastPage: 1 });
  expect(screen.queryByText('c', { includeHiddenElements: true })).toBeNull();
  const dots = screen.getAllByRole('tab');
  expect(dots).toHaveLength(3);
  fireEvent.press(dots[2] as never);
  fireEvent.press(screen.getByTestId('carouselRightArrow'));
  expect(calls).toEqual(['page 1', 'page 1']);
});

test('renders nothing without a height', () => {
  show({ pagerViewHeight: undefined });
  expect(screen.toJSON()).toBeNull();
});
