import { isIOS } from '@/platform/device/os';
import { useInsets } from '@/platform/screen/insets';

/** The distance between the status bar and the header's content. */
const GAP = 9;

/** On iOS, a screen begins below the status bar. On Android, it begins behind the bar, so the header adds space. */
export const useHeaderTop = (paddingOnIOS: number, paddingOnAndroid: number) => {
  const { top } = useInsets();
  return isIOS() ? paddingOnIOS : Math.max(paddingOnAndroid, top + GAP);
};
