import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Switch } from './Switch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const tap = () => fireEvent.press(screen.getByRole('switch'));
const letMotionEnd = () => act(() => jest.advanceTimersByTime(2000));

test('two quick taps report one change, after the knob has reached the other side', () => {
  const onValueChange = jest.fn();
  render(<Switch value={false} onValueChange={onValueChange} />);
  tap();
  tap();
  expect(onValueChange).not.toHaveBeenCalled();
  letMotionEnd();
  expect(onValueChange.mock.calls).toEqual([[true]]);
});

test('after a refused change, the knob goes back and the next tap reports the change again', () => {
  const onValueChange = jest.fn();
  render(<Switch value={false} onValueChange={onValueChange} />);
  const atRest = JSON.stringify(screen.toJSON());
  tap();
  letMotionEnd();
  expect(JSON.stringify(screen.toJSON())).toBe(atRest);
  tap();
  letMotionEnd();
  expect(onValueChange.mock.calls).toEqual([[true], [true]]);
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test('a change is not lost if the screen closes before the animation ends', () => {
  const early = jest.fn();
  const latest = jest.fn();
  const { rerender, unmount } = render(<Switch value onValueChange={early} />);
  tap();
  rerender(<Switch value onValueChange={latest} />);
  unmount();
  letMotionEnd();
  expect(early).not.toHaveBeenCalled();
  expect(latest.mock.calls).toEqual([[false]]);
});

test('a disabled switch reports nothing', () => {
  const onValueChange = jest.fn();
  render(<Switch disabled onValueChange={onValueChange} />);
  tap();
  letMotionEnd();
  expect(onValueChange).not.toHaveBeenCalled();
});
