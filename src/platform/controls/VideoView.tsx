import { useEventListener } from 'expo';
import { VideoView as ExpoVideoView, useVideoPlayer, type VideoPlayer } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoHandle {
  seek: (seconds: number) => void;
}

export interface VideoViewProps {
  ref?: Ref<VideoHandle>;
  url: string;
  isPaused: boolean;
  /** Called with the video's length when its first picture appears. */
  onReady: (seconds: number) => void;
  /** Called several times a second with the video's current position. */
  onTime: (seconds: number) => void;
  onEnd: () => void;
  onFailed: () => void;
  /**
   * Called when something else has stopped the video, such as a phone call, or when a browser refuses to play it
   * because the user has not tapped the page yet.
   */
  onStopped: () => void;
}

const prepare = (player: VideoPlayer) => {
  player.timeUpdateEventInterval = 0.25;
  // The component that shows the video decides whether the screen stays on.
  player.keepScreenOnWhilePlaying = false;
};

const seek = (player: VideoPlayer, seconds: number) => {
  player.currentTime = seconds;
};

/** If a video neither plays nor loads after this time, something else has stopped it, such as a phone call. */
const STOP_CHECK_DELAY_MS = 300;

/** A video without any controls, as large as its parent. Its sound also plays when the phone is muted. */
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
  /** Whether the video has stopped playing, for whatever reason. False before it first plays. */
  const [isStill, setIsStill] = useState(false);
  const reportStop = useEffectEvent(onStopped);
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
      if (!player.playing && player.status === 'readyToPlay') reportStop();
    }, STOP_CHECK_DELAY_MS);
    return () => clearTimeout(timer);
  }, [player, isPaused, isStill]);

  return (
    <ExpoVideoView
      player={player}
      nativeControls={false}
      style={StyleSheet.absoluteFill}
      onFirstFrameRender={() => onReady(player.duration)}
    />
  );
};
