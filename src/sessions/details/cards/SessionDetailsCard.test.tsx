import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import { LevelBar } from '@/common/charts/LevelBar';
import { SessionDetailsCard } from './SessionDetailsCard';

test('when the metric changes, its figures count up from 0, and the bars move on from their last height', () => {
  jest.useFakeTimers();
  const cardOf = (metricKey: 'distance' | 'topSpeed', value: number) => (
    <SessionDetailsCard metricKey={metricKey} heading="" isShareable={false}>
      <LevelBar percentage={value} width={6} />
      <AnimatedNumber value={value} testID="figure" />
    </SessionDetailsCard>
  );
  const fill = () => screen.UNSAFE_getByType(LevelBar).findAllByType(View).at(-1);
  const shown = () => [
    screen.getByTestId('figure').props.children,
    StyleSheet.flatten(fill()?.props.style).height,
  ];

  const { rerender } = render(cardOf('distance', 50));
  fireEvent(fill() ?? screen.root, 'layout', { nativeEvent: { layout: { height: 200 } } });
  act(() => jest.advanceTimersByTime(2000));
  expect(shown()).toEqual(['50', 100]);
  rerender(cardOf('topSpeed', 80));
  expect(shown()).toEqual(['0', 100]);
});
