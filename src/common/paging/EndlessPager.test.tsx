import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { EndlessPager, type EndlessPagerHandle } from './EndlessPager';

const WIDTH = 300;

const show = () => {
  const turns: number[] = [];
  const pager = createRef<EndlessPagerHandle>();
  render(
    <EndlessPager
      ref={pager}
      width={WIDTH}
      initialPage={-3}
      renderPage={(page) => <Text>{`page ${page}`}</Text>}
      onTurn={(page) => turns.push(page)}
    />,
  );
  const view = () => screen.UNSAFE_getByType(ScrollView);
  const start = view().props.contentOffset.x;
  fireEvent(view(), 'layout', { nativeEvent: { layout: { width: WIDTH, height: 100 } } });
  return {
    turns,
    goTo: (page: number) => act(() => pager.current?.goTo(page)),
    /** Scrolls to positions that are counted in pages from the first page. */
    scroll: (...pages: number[]) => {
      for (const page of pages) {
        fireEvent(view(), 'scroll', { nativeEvent: { contentOffset: { x: start + page * WIDTH, y: 0 } } });
      }
    },
    touch: () => fireEvent(view(), 'touchStart'),
    lift: () => fireEvent(view(), 'touchEnd'),
    rest: () => act(() => jest.runAllTimers()),
    shown: () => screen.getAllByText(/^page/).map(({ props }) => props.children),
  };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a page turn is reported once the page has passed the middle and no finger holds it', () => {
  const { turns, touch, lift, scroll, rest, shown } = show();
  expect(shown()).toEqual(['page -3']);
  touch();
  scroll(0.3, 0.7);
  expect(turns).toEqual([]);
  lift();
  scroll(0.8);
  expect(turns).toEqual([-2]);
  // The next swipe starts before the page has come to rest.
  touch();
  scroll(0.9, 1.8);
  lift();
  scroll(1.9, 2);
  rest();
  expect(turns).toEqual([-2, -1]);
  expect(shown()).toEqual(['page -1']);
});

test('a jump is not reported as a page turn, even if a swipe is still moving the pages', () => {
  const { turns, goTo, touch, lift, scroll, rest, shown } = show();
  touch();
  scroll(0.4);
  lift();
  goTo(40);
  scroll(0.7, 1);
  rest();
  expect(turns).toEqual([]);
  expect(shown()).toEqual(['page 40']);
  scroll(43);
  rest();
  touch();
  lift();
  scroll(43.6);
  expect(turns).toEqual([41]);
});

test('the user can always swipe to another page, however far away the first one is', () => {
  const { turns, goTo, scroll, rest } = show();
  goTo(100_000);
  scroll(0);
  rest();
  scroll(-1);
  expect(turns).toEqual([99_999]);
});
