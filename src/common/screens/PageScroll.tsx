import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { useBottomEdge } from './useBottomEdge';

/** For what stands last on a screen: it scrolls under the phone's own bar, and ends above it. */
export const PageScroll = ({ style, children, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  const bottom = useBottomEdge();
  return (
    <ScrollView {...props} style={[style, { marginBottom: -bottom }]}>
      {children}
      {bottom > 0 && <View style={{ height: bottom }} />}
    </ScrollView>
  );
};

/** The same for a list: its `renderScrollComponent`. */
export const renderPageScroll = (props: ScrollViewProps) => <PageScroll {...props} />;
