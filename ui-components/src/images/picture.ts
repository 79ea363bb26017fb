import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';

/** True while a picture is taken of the surrounding view. Controls are then hidden: nobody can press them there. */
export const PictureContext = createContext(false);

/** Styles that hide a control while a picture is taken: `out` also removes its space, `iconOut` keeps it. */
export const useLeftOutOfPicture = () => {
  const isPictured = useContext(PictureContext);
  return { out: isPictured && styles.out, iconOut: isPictured && styles.iconOut };
};

const styles = StyleSheet.create({ out: { display: 'none' }, iconOut: { opacity: 0 } });
