import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';
import type { WebPageProps } from '@/platform/controls/WebPage';

/** Shows tests the page's address. Every page loads at once. */
export const WebPage = ({ url, onLoaded }: WebPageProps) => {
  const reportLoaded = useEffectEvent(onLoaded);
  useEffect(() => reportLoaded(), []);
  return <Text>{url}</Text>;
};
