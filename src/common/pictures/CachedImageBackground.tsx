import { useState } from 'react';
import { ImageBackground, type ImageBackgroundProps, StyleSheet, View } from 'react-native';
import defaultPicture from '@/common/img/trevani/HomeSmart2.webp';
import { useOnMount } from '@/common/useOnMount';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { useAppEvent } from '@/core/events/useAppEvent';
import { logError } from '@/core/log';
import { isIOS } from '@/platform/device/os';
import { cachedPicture } from '@/platform/files/pictureCache';
import { findPicture, sourceOf } from './findPicture';

interface CachedImageBackgroundProps extends Omit<ImageBackgroundProps, 'source' | 'onLoadEnd'> {
  /** A web address, or the name of a picture that is packaged with the app. */
  source: string | undefined;
  /** On an iPhone, keeps a copy of a picture from the network. */
  useCache?: boolean;
  onLoadEnd?: () => void;
}

const Picture = ({ source, useCache = false, onLoadEnd, children, ...props }: CachedImageBackgroundProps) => {
  const [found] = useState(() => findPicture(source));
  const isFetchedFirst = typeof found === 'string' && useCache && isIOS();
  /** The picture on the screen, or null until it has been fetched. */
  const [shown, setShown] = useState(isFetchedFirst ? null : sourceOf(found));

  useOnMount(() => {
    if (isFetchedFirst) {
      cachedPicture(found)
        .catch((error) => {
          logError(error);
          // Without a copy, the picture is shown from the network.
          return found;
        })
        .then((path) => setShown(sourceOf(path)));
    }
  });

  // Loads a failed picture again once there is a network. Otherwise home's cards would show the default one until
  // the next start.
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, () => {
    if (shown === defaultPicture) setShown(sourceOf(found));
  });

  if (!shown) {
    return <View style={props.style} />;
  }
  return (
    <ImageBackground
      imageStyle={styles.fill}
      {...props}
      source={shown}
      onLoadEnd={() => onLoadEnd?.()}
      onError={() => setShown(defaultPicture)}
    >
      {children}
    </ImageBackground>
  );
};

/** Shows a coaching picture behind its children. Packaged pictures need no network. */
export const CachedImageBackground = (props: CachedImageBackgroundProps) => (
  <Picture key={props.source} {...props} />
);

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
