import { Dimensions } from 'react-native';

export const screenSize = () => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};
