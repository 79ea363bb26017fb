import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import { RoundImage } from './RoundImage';

type AvatarProps = {
  profileImage?: ImageSourcePropType | null;
  imageSize?: number;
  style?: StyleProp<ViewStyle>;
  onError?: () => void;
};

const DEFAULT_SIZE = 56;

export const Avatar = ({ profileImage, imageSize, style, onError }: AvatarProps) => (
  <View style={[styles.frame, style]}>
    <RoundImage
      source={profileImage}
      size={scaleModerate(imageSize || DEFAULT_SIZE)}
      style={styles.picture}
      onError={onError}
    />
  </View>
);

const styles = StyleSheet.create({
  frame: { padding: 0 },
  picture: { alignSelf: 'center' },
});
