import { fireEvent, render, screen } from '@testing-library/react-native';
import { VideoPlayer } from './VideoPlayer';

const touchOf = (identifier: string, pageX: number) => ({ identifier, pageX, pageY: 0, timestamp: 0 });

test('the seek bar follows the finger that touched it first, whatever other fingers do', () => {
  render(
    <VideoPlayer
      videoUrl="video.mp4"
      poster={null}
      paused
      onPlay={jest.fn()}
      onPause={jest.fn()}
      captions={[]}
      options={null}
    />,
  );
  const bar = screen.getByTestId('videoSeekBar');
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 300 } } });
  const played = () => JSON.stringify(bar.findAll(({ type }) => String(type) === 'View').at(-1)?.props.style);
  const [start, moved, second] = [touchOf('0', 80), touchOf('0', 170), touchOf('1', 290)];
  fireEvent(bar, 'responderGrant', {
    nativeEvent: { locationX: 60, touches: [start], changedTouches: [start] },
  });
  expect(played()).toContain('"20%"');
  for (const changedTouches of [[moved], [second]]) {
    fireEvent(bar, 'responderMove', {
      nativeEvent: { locationX: 270, touches: [moved, ...changedTouches], changedTouches },
    });
    expect(played()).toContain('"50%"');
  }
});
