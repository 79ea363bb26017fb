import { Dimensions, useWindowDimensions } from 'react-native';

/** The current size. Components use `useScreenSize` instead, which follows unfolding phones and resized windows. */
export const screenSize = () => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

export const useScreenSize = () => {
  const { width, height } = useWindowDimensions();
  return { width, height };
};
