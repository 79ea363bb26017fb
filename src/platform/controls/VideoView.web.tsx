import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { VideoViewProps } from './VideoView';

const seek = (video: HTMLVideoElement | null, seconds: number) => {
  if (video) video.currentTime = seconds;
};

const isBlocked = (error: unknown) => error instanceof DOMException && error.name === 'NotAllowedError';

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
  const video = useRef<HTMLVideoElement>(null);
  const reportStop = useEffectEvent(onStopped);
  useImperativeHandle(ref, () => ({ seek: (seconds) => seek(video.current, seconds) }));
  useEffect(() => {
    if (isPaused) {
      video.current?.pause();
    } else {
      video.current?.play().catch((error: unknown) => isBlocked(error) && reportStop());
    }
  }, [isPaused]);
  return (
    // biome-ignore lint/a11y/useMediaCaption: the component that shows the video draws its captions.
    <video
      ref={video}
      src={url}
      playsInline
      onLoadedData={({ currentTarget }) => onReady(currentTarget.duration)}
      onTimeUpdate={({ currentTarget }) => onTime(currentTarget.currentTime)}
      onEnded={onEnd}
      onError={onFailed}
      style={{ position: 'absolute', width: '100%', height: '100%' }}
    />
  );
};
