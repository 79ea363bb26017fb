import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { router, sceneLayers } from '@/core/router/router';
import { onBackButton } from '@/platform/device/backButton';
import { SceneFrame } from './SceneFrame';

/** What lies above all scenes: the splash, and pages that open over whatever is shown. */
export const SceneLayers = () => {
  const layers = useSyncExternalStore(sceneLayers.listen, sceneLayers.get, sceneLayers.get);
  // What is drawn in a layer comes later and is asked first.
  useEffect(() => onBackButton(() => sceneLayers.get().length > 0 && router.pop()), []);
  return layers.map(({ key, props }) => (
    <View key={key} style={StyleSheet.absoluteFill}>
      <SceneFrame scene={key} params={props} />
    </View>
  ));
};
