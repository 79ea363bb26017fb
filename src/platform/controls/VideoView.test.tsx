import { act, render } from '@testing-library/react-native';
// Without the file extension, Jest would load the in-memory version from `src/platform/memory`.
import { VideoView } from './VideoView.tsx';

const mockListeners = new Map<string, (event: object) => void>();
const mockPlayer = {
  playing: true,
  status: 'readyToPlay',
  play: jest.fn(),
  pause: jest.fn(),
  addListener: (name: string, listener: (event: object) => void) => {
    mockListeners.set(name, listener);
    return { remove: () => {} };
  },
};

jest.mock('expo-video', () => ({ VideoView: () => null, useVideoPlayer: () => mockPlayer }));

test.each([
  ['reports a video that a phone call has stopped', 'readyToPlay', 1],
  ['does not report a video that waits for the network', 'loading', 0],
])('%s', (_case, status, stops) => {
  jest.useFakeTimers();
  const onStopped = jest.fn();
  const others = { onReady: jest.fn(), onTime: jest.fn(), onEnd: jest.fn(), onFailed: jest.fn() };
  render(<VideoView url="video.mp4" isPaused={false} onStopped={onStopped} {...others} />);
  Object.assign(mockPlayer, { playing: false, status });
  act(() => mockListeners.get('playingChange')?.({ isPlaying: false }));
  act(() => jest.advanceTimersByTime(1000));
  expect(onStopped).toHaveBeenCalledTimes(stops);
  jest.useRealTimers();
});
