import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { scaleByHeight } from 'ui-components';

/** Used until a picture's real ratio is known. Most pictures are close to it, so the text below hardly moves. */
const DEFAULT_RATIO = 16 / 9;

interface AutoHeightImageProps {
  source: string;
  description: string;
}

/** A picture that is as wide as the text. If it can't be loaded, it leaves no gap. */
export const AutoHeightImage = ({ source, description }: AutoHeightImageProps) => {
  const [ratio, setRatio] = useState<number | null>(DEFAULT_RATIO);

  useEffect(() => {
    let isLatest = true;
    const applyRatio = (newRatio: number | null) => isLatest && setRatio(newRatio);
    Image.getSize(
      source,
      (width, height) => applyRatio(width / height || DEFAULT_RATIO),
      () => applyRatio(null),
    );
    return () => {
      isLatest = false;
    };
  }, [source]);

  return (
    ratio !== null && (
      <Image
        source={{ uri: source }}
        style={[styles.image, { aspectRatio: ratio }]}
        accessible={description !== ''}
        accessibilityLabel={description}
      />
    )
  );
};

const styles = StyleSheet.create({
  image: { width: '100%', borderRadius: scaleByHeight(6) },
});
