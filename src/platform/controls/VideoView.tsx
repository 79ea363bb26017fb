import { useEventListener } from 'expo';
import { VideoView as Film, useVideoPlayer, type VideoPlayer } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoHandle {
  seek: (seconds: number) => void;
}

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  url: string;
  isPaused: boolean;
  /** Called with the film's length when its first picture appears. */
  onReady: (seconds: number) => void;
  /** Called several times a second with the film's current position. */
  onTime: (seconds: number) => void;
  onEnd: () => void;
  onFailed: () => void;
  /** Called when a phone call has stopped the film, or when a browser does not play it before a tap on the page. */
  onStopped: () => void;
}

const prepare = (player: VideoPlayer) => {
  player.timeUpdateEventInterval = 0.25;
  // The component that shows the film decides whether the screen stays on.
  player.keepScreenOnWhilePlaying = false;
};

const seek = (player: VideoPlayer, seconds: number) => {
  player.currentTime = seconds;
};

/** If a film neither plays nor loads after this time, something else has stopped it, such as a phone call. */
const SETTLED_MS = 300;

/** A film without any controls, as large as its parent. Its sound plays on a silenced phone too. */
export const VideoView = ({
  ref,
  url,
  isPaused,
  onReady,
  onTime,
  onEnd,
  onFailed,
  onStopped,
}: VideoViewProps) => {
  const player = useVideoPlayer(url, prepare);
  const [isStill, setIsStill] = useState(false);
  const stop = useEffectEvent(onStopped);
  useImperativeHandle(ref, () => ({ seek: (seconds) => seek(player, seconds) }));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFailed();
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => setIsStill(!isPlaying));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onTime(currentTime));
  useEventListener(player, 'playToEnd', () => onEnd());
  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [player, isPaused]);
  useEffect(() => {
    if (isPaused || !isStill) return;
    const timer = setTimeout(() => {
      if (!player.playing && player.status === 'readyToPlay') stop();
    }, SETTLED_MS);
    return () => clearTimeout(timer);
  }, [player, isPaused, isStill]);
  return (
    <Film
      player={player}
      nativeControls={false}
      style={StyleSheet.absoluteFill}
      onFirstFrameRender={() => onReady(player.duration)}
    />
  );
};
