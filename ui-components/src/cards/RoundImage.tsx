import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { defaultProfileImage } from 'ui-components/images/defaultProfileImage';

type RoundImageProps = {
  source?: ImageSourcePropType | null;
  /** The diameter in points, already scaled. */
  size: number;
  style?: StyleProp<ImageStyle>;
  onError?: () => void;
};

/** For a player without a picture, the source is missing or has an empty address. */
export const isPicture = (source: RoundImageProps['source']) =>
  typeof source === 'object' && source !== null && 'uri' in source ? Boolean(source.uri) : Boolean(source);

export const RoundImage = ({ source, size, style, onError }: RoundImageProps) => (
  <Image
    source={source && isPicture(source) ? source : defaultProfileImage}
    resizeMode="cover"
    style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
    onError={onError}
  />
);
