import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LogoAnimation } from 'ui-components';
import { busyProps } from './busyProps';

/** The animation waits this long, since it would only flicker if the content arrived sooner. */
const SHOW_AFTER_MS = 250;

/** Shown in place of content that is still loading. */
const LogoVideoLoader = () => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), SHOW_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View {...busyProps()} style={styles.loader}>
      {isLate && <LogoAnimation />}
    </View>
  );
};

export default LogoVideoLoader;

const styles = StyleSheet.create({
  loader: { alignSelf: 'center', width: '100%', height: '100%' },
});
