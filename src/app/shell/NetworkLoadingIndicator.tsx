import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { NETWORK_LOADING_ID } from '@/core/loading/loadingSlice';
import { useAppSelector } from '@/core/store/hooks';

interface NetworkLoadingIndicatorProps {
  style?: StyleProp<ViewStyle>;
  iconStyle?: ComponentProps<typeof BusyIndicator>['iconStyle'];
}

/** A spinner that shows while the server is slow to answer. */
export const NetworkLoadingIndicator = ({ style, iconStyle }: NetworkLoadingIndicatorProps) => {
  const isLoading = useAppSelector(({ loading }) => loading[NETWORK_LOADING_ID]);
  return (
    isLoading && (
      <View style={style} pointerEvents="none" testID="networkLoading">
        <BusyIndicator iconStyle={iconStyle} />
      </View>
    )
  );
};
