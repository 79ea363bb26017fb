import { Clipboard } from 'react-native';

export const copyText = async (text: string) => Clipboard.setString(text);
