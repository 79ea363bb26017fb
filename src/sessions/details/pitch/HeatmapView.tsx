import { useDeferredValue } from 'react';
import { Image, StyleSheet } from 'react-native';
import { heatPicture } from '@/sessions/details/heat/heatPicture';
import type { HeatPoint } from '@/sessions/details/SessionSplits';

const NO_HEAT: readonly HeatPoint[] = [];

/** A heatmap. Its picture is computed after the rest of the screen has been drawn. */
export const HeatmapView = ({ heat }: { heat: readonly HeatPoint[] }) => {
  const shown = useDeferredValue(heat, NO_HEAT);
  return (
    shown.length > 0 && (
      <Image
        source={{ uri: heatPicture(shown) }}
        style={styles.heat}
        resizeMode="stretch"
        // Turns off Android's fade-in, since a screenshot taken during it would show a pale heatmap.
        fadeDuration={0}
      />
    )
  );
};

const styles = StyleSheet.create({ heat: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } });
