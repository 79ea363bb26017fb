import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';

/**
 * True while a picture of the surrounding view is taken. Controls are then hidden, since nobody can tap them there.
 */
export const CaptureContext = createContext(false);

/** Styles that hide a control while a picture is taken: `removed` also removes its space, `invisible` keeps it. */
export const useHiddenInCapture = () => {
  const isBeingCaptured = useContext(CaptureContext);
  return { removed: isBeingCaptured && styles.removed, invisible: isBeingCaptured && styles.invisible };
};

const styles = StyleSheet.create({ removed: { display: 'none' }, invisible: { opacity: 0 } });
