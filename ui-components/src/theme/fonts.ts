import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { FontDisplay, useFonts } from 'expo-font';
import { isWeb } from '@/platform/device/os';

const regular = { uri: Figtree_400Regular, display: FontDisplay.SWAP };
const bold = { uri: Figtree_700Bold, display: FontDisplay.SWAP };

const fontFiles = { MarkPro: regular, 'MarkPro-Book': regular, 'MarkPro-Bold': bold };

/**
 * Loads the typefaces. A phone keeps a text in the typeface with which it was first drawn, so that the app
 * waits there for this to answer true; a browser swaps the typeface in the drawn text.
 */
export const useFontsReady = () => {
  const [isLoaded, failure] = useFonts(fontFiles);
  return isLoaded || failure !== null || isWeb();
};
