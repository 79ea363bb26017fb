import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { useBottomInset } from './useBottomInset';

/**
 * The scroll view at the bottom of a screen. Its content scrolls under the phone's navigation bar and ends above
 * it.
 */
export const PageScroll = ({ style, children, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  const bottom = useBottomInset();
  return (
    <ScrollView {...props} style={[style, { marginBottom: -bottom }]}>
      {children}
      {bottom > 0 && <View style={{ height: bottom }} />}
    </ScrollView>
  );
};

/** Pass this as the `renderScrollComponent` of a list at the bottom of a screen. */
export const renderPageScroll = (props: ScrollViewProps) => <PageScroll {...props} />;
