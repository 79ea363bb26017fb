import { Image, StyleSheet } from 'react-native';
import logo from './logoVertical.png';

/** The product's logo above its name, in a square that is as wide as its parent. */
export const VerticalLogo = () => (
  <Image source={logo} style={styles.logo} resizeMode="contain" fadeDuration={0} />
);

const styles = StyleSheet.create({ logo: { width: '100%', height: 'auto', aspectRatio: 1 } });
