import { useEventListener } from 'expo';
import { VideoView as Film, useVideoPlayer, type VideoPlayer } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoHandle {
  seek: (seconds: number) => void;
}

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  url: string;
  isPaused: boolean;
  /** Called with the film's length, once there is something to see. */
  onReady: (seconds: number) => void;
  /** Called several times a second. */
  onTime: (seconds: number) => void;
  onEnd: () => void;
  onFailed: () => void;
  /** The browser lets no film begin before the user has touched the page. */
  onBlocked: () => void;
}

const prepare = (player: VideoPlayer) => {
  player.timeUpdateEventInterval = 0.25;
  // The owner decides on that.
  player.keepScreenOnWhilePlaying = false;
};

const seek = (player: VideoPlayer, seconds: number) => {
  player.currentTime = seconds;
};

/** A film without any controls, as large as its parent. Its sound plays on a silenced phone too. */
export const VideoView = ({ ref, url, isPaused, onReady, onTime, onEnd, onFailed }: VideoViewProps) => {
  const player = useVideoPlayer(url, prepare);
  useImperativeHandle(ref, () => ({ seek: (seconds) => seek(player, seconds) }));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFailed();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onTime(currentTime));
  useEventListener(player, 'playToEnd', () => onEnd());
  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [player, isPaused]);
  return (
    <Film
      player={player}
      nativeControls={false}
      style={StyleSheet.absoluteFill}
      onFirstFrameRender={() => onReady(player.duration)}
    />
  );
};
