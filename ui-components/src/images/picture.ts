import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';

/** True around a view while a picture of it is taken, in which nothing can be pressed. */
export const PictureContext = createContext(false);

/** For what can only be pressed: `iconOut` keeps an icon's place in its row, `out` gives a button's place away. */
export const useLeftOutOfPicture = () => {
  const isPictured = useContext(PictureContext);
  return { out: isPictured && styles.out, iconOut: isPictured && styles.iconOut };
};

const styles = StyleSheet.create({ out: { display: 'none' }, iconOut: { opacity: 0 } });
