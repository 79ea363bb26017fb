import { use, useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { holdFocus } from '@/platform/controls/layerFocus';
import { onBackButton } from '@/platform/device/backButton';
import { CoverContext } from './useCover';

/** What a layer over a screen needs while it is open: the focus, all ears, and the back button to close it. */
export const useLayer = (isOpen: boolean, onDismiss?: () => void) => {
  const layer = useRef<View>(null);

  const cover = use(CoverContext);

  useEffect(() => (isOpen ? holdFocus(layer.current) : undefined), [isOpen]);

  useEffect(() => (isOpen ? cover() : undefined), [isOpen, cover]);

  // Not a moment longer than it is seen: a quick "back" after that is meant for what lies below.
  useLayoutEffect(() => {
    if (!isOpen || !onDismiss) return;
    return onBackButton(() => {
      onDismiss();
      return true;
    });
  }, [isOpen, onDismiss]);

  return layer;
};
