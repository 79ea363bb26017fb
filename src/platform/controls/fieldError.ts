import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { isIOS } from '@/platform/device/os';

/** Props that make a screen reader read a field's error together with the field. */
export interface InvalidProps {
  accessibilityHint?: string;
}

/** `errorId` is the `nativeID` of the text that shows the error. */
export const invalidProps = (error: string | undefined, _errorId?: string): InvalidProps => ({
  accessibilityHint: error,
});

/** Makes an iPhone read an error aloud when it appears. Android does so by itself for a live region. */
export const useAnnouncement = (error: string | undefined) => {
  useEffect(() => {
    if (error && isIOS()) {
      AccessibilityInfo.announceForAccessibilityWithOptions(error, { queue: true });
    }
  }, [error]);
};
