import { StyleSheet } from 'react-native';
import { Icon } from 'ui-components';
import { BusyIndicator } from '@/common/components/BusyIndicator';

interface BusyTickIndicatorProps {
  showLoading?: boolean;
  showTick?: boolean;
}

export const BusyTickIndicator = ({ showLoading, showTick }: BusyTickIndicatorProps) => {
  if (showLoading) {
    return <BusyIndicator iconStyle={styles.indicator} />;
  }
  return showTick && <Icon name="tickWhite" style={styles.indicator} />;
};

const styles = StyleSheet.create({
  indicator: { width: 26, height: 26, alignSelf: 'center' },
});
