import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { useBottomEdge } from './useBottomEdge';

/** The last scroll view on a screen: its content scrolls under the phone's own bar, and ends above that bar. */
export const PageScroll = ({ style, children, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  const bottom = useBottomEdge();
  return (
    <ScrollView {...props} style={[style, { marginBottom: -bottom }]}>
      {children}
      {bottom > 0 && <View style={{ height: bottom }} />}
    </ScrollView>
  );
};

/** For the `renderScrollComponent` of a list that stands last on a screen. */
export const renderPageScroll = (props: ScrollViewProps) => <PageScroll {...props} />;
