import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { isIOS } from '@/platform/device/os';

/** What makes a screen reader say with a field that its value is wrong, and why. */
export interface InvalidProps {
  accessibilityHint?: string;
}

/** `errorId` is the `nativeID` of the text that shows the error. */
export const invalidProps = (error: string | undefined, _errorId?: string): InvalidProps => ({
  accessibilityHint: error,
});

/** Has a screen reader say what is wrong as soon as it shows. Android does so by itself for a live region. */
export const useAnnouncement = (error: string | undefined) => {
  useEffect(() => {
    if (error && isIOS()) {
      AccessibilityInfo.announceForAccessibilityWithOptions(error, { queue: true });
    }
  }, [error]);
};
