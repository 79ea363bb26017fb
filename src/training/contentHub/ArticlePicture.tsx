import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import defaultPicture from '@/common/img/trevani/HomeSmart2.webp';
import { webAddress } from '@/common/pictures/webAddress';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { useAppEvent } from '@/core/events/useAppEvent';

interface ArticlePictureProps {
  url: string | undefined;
  style?: StyleProp<ImageStyle>;
  /** Also called when the default picture has loaded. */
  onLoad?: () => void;
}

/**
 * An article's picture, or a default one if there is none or it can't be loaded. A picture that failed is loaded
 * again once the network is back.
 */
export const ArticlePicture = ({ url = '', style, onLoad }: ArticlePictureProps) => {
  const [failedUri, setFailedUri] = useState<string | null>(null);
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, () => setFailedUri(null));
  const uri = webAddress(url);
  return (
    <Image
      source={uri === null || uri === failedUri ? defaultPicture : { uri }}
      style={style}
      resizeMode="cover"
      accessible={false}
      onLoad={onLoad}
      onError={() => setFailedUri(uri)}
    />
  );
};
