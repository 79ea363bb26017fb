import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';

/** Between the status bar and the header's content. */
const GAP = 9;

/** On iOS a screen begins below the status bar. On Android it begins behind it, so the header leaves room. */
export const useHeaderTop = (paddingOnIOS: number, paddingOnAndroid: number) => {
  const { top } = useInsets();
  return isIOS() ? paddingOnIOS : Math.max(paddingOnAndroid, top + GAP);
};
