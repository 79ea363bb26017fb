import { useDeferredValue } from 'react';
import { Image, StyleSheet } from 'react-native';
import { heatPicture } from '@/sessions/details/heat/heatPicture';
import type { HeatPoint } from '@/sessions/details/SessionSplits';

const NO_HEAT: readonly HeatPoint[] = [];

/** A heatmap. It is computed after everything else has been drawn. */
export const HeatmapView = ({ heat }: { heat: readonly HeatPoint[] }) => {
  const shown = useDeferredValue(heat, NO_HEAT);
  return (
    shown.length > 0 && (
      <Image
        source={{ uri: heatPicture(shown) }}
        style={styles.heat}
        resizeMode="stretch"
        // No fade-in, which Android has by default: a screenshot that is shared meanwhile would be pale.
        fadeDuration={0}
      />
    )
  );
};

const styles = StyleSheet.create({ heat: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } });
