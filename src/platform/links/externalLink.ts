import { Linking } from 'react-native';

export const canOpenLink = (url: string) => Linking.canOpenURL(url);

export const openLink = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};
