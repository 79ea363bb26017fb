import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { Text } from 'react-native';
import type { VideoViewProps } from '@/platform/controls/VideoView';

/** Shows tests the film's address, and whether it plays or is paused. */
export const VideoView = ({ ref, url, isPaused, onReady }: VideoViewProps) => {
  const begin = useEffectEvent(onReady);
  useImperativeHandle(ref, () => ({ seek: () => {} }));
  useEffect(() => begin(30), []);
  return <Text>{`${isPaused ? 'paused' : 'playing'} ${url}`}</Text>;
};
