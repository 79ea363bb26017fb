import { setStringAsync } from 'expo-clipboard';

export const copyText = setStringAsync;
