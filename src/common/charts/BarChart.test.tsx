import { fireEvent, render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { BarChart } from './BarChart';

const chartOf = (value: number, top: number) => (
  <BarChart
    bars={[{ at: 1, value, color: '#FFFFFF' }]}
    barWidth={5}
    length={2}
    topValue={top}
    ticks={[]}
    testID="chart"
  />
);

const bar = (): string => screen.UNSAFE_getByType(Path).props.d;

test('a bar moves from its old height to the new one when another metric changes the scale', () => {
  const { rerender } = render(chartOf(200, 400));
  fireEvent(screen.getByTestId('chart'), 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  const half = bar();
  rerender(chartOf(9, 10));
  expect(bar()).toBe(half);
});
