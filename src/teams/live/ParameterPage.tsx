import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { DeviceCount } from './DeviceCount';
import { type LiveParameterPage, lastSeenTime } from './liveSessionSelectors';
import { MetricDisplay } from './MetricDisplay';

interface ParameterPageProps {
  page: LiveParameterPage;
  now: number;
}

const NoDevices = () => (
  <View style={styles.noDevices}>
    <DeviceCount />
  </View>
);

/** All devices with their values for one parameter. */
export const ParameterPage = ({ page, now }: ParameterPageProps) => (
  <FlatList
    data={page.devices}
    extraData={now}
    keyExtractor={({ id }) => id}
    renderItem={({ item: { name, value, percent, seenAt } }) => (
      <MetricDisplay name={name} value={value} percent={percent} lastSeen={lastSeenTime(seenAt, now)} />
    )}
    ListEmptyComponent={NoDevices}
  />
);

const styles = StyleSheet.create({
  noDevices: { paddingTop: scaleModerate(80) },
});
