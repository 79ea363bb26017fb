import { Dimensions, useWindowDimensions } from 'react-native';

/** What it is now. A view asks with `useScreenSize`: phones unfold, and windows get narrower. */
export const screenSize = () => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

export const useScreenSize = () => {
  const { width, height } = useWindowDimensions();
  return { width, height };
};
