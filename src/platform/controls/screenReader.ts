import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { isIOS } from '@/platform/device/os';

/** Props that make a screen reader read a field's error together with the field. */
export interface FieldErrorProps {
  accessibilityHint?: string;
}

/** `errorId` is the `nativeID` of the text that shows the error. Only browsers need it. */
export const fieldErrorProps = (error: string | undefined, _errorId?: string): FieldErrorProps => ({
  accessibilityHint: error,
});

/** Makes an iPhone read a text aloud when it appears. Android does so by itself for a live region. */
export const useAnnouncement = (text: string | undefined) => {
  useEffect(() => {
    if (text && isIOS()) {
      AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
    }
  }, [text]);
};
