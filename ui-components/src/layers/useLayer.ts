import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { holdFocus } from '@/platform/controls/layerFocus';
import { onBackButton } from '@/platform/device/backButton';

/** What a layer over a screen needs while it is open: the focus, and the back button to close it. */
export const useLayer = (isOpen: boolean, onDismiss?: () => void) => {
  const layer = useRef<View>(null);

  useEffect(() => (isOpen ? holdFocus(layer.current) : undefined), [isOpen]);

  useEffect(() => {
    if (!isOpen || !onDismiss) return;
    return onBackButton(() => {
      onDismiss();
      return true;
    });
  }, [isOpen, onDismiss]);

  return layer;
};
