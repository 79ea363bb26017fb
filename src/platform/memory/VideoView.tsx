import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { Text } from 'react-native';
import type { VideoViewProps } from '@/platform/controls/VideoView';

/** Shows tests the video's address, and whether it plays or is paused. */
export const VideoView = ({ ref, url, isPaused, onReady }: VideoViewProps) => {
  const reportReady = useEffectEvent(onReady);
  useImperativeHandle(ref, () => ({ seek: () => {} }));
  useEffect(() => reportReady(30), []);
  return <Text>{`${isPaused ? 'paused' : 'playing'} ${url}`}</Text>;
};
