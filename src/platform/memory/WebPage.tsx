import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';
import type { WebPageProps } from '@/platform/controls/WebPage';

/** Tests see which page is shown, and every page is there. */
export const WebPage = ({ url, onLoaded }: WebPageProps) => {
  const finish = useEffectEvent(onLoaded);
  useEffect(() => finish(), []);
  return <Text>{url}</Text>;
};
