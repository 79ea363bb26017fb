import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { FontDisplay, loadAsync } from 'expo-font';
import { isWeb } from '@/platform/device/os';

const regular = { uri: Figtree_400Regular, display: FontDisplay.SWAP };
const bold = { uri: Figtree_700Bold, display: FontDisplay.SWAP };

const fontFiles = { MarkPro: regular, 'MarkPro-Book': regular, 'MarkPro-Bold': bold };

/**
 * Resolves when texts can be shown. A phone must wait for the fonts, since it never changes the font of a text that
 * is already shown; a browser does. If the fonts fail to load, the system's font is used.
 */
export const loadFonts = async () => {
  const loading = loadAsync(fontFiles).catch(() => {});
  if (!isWeb()) {
    await loading;
  }
};
