import { use, useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { trapFocus } from '@/platform/controls/layerFocus';
import { onBackButton } from '@/platform/device/backButton';
import { LayerContext } from './useOpenLayers';

/** Gives an open layer the focus, hides the screen below from screen readers, and lets the back button close it. */
export const useLayer = (isOpen: boolean, onDismiss?: () => void) => {
  const layer = useRef<View>(null);

  const registerLayer = use(LayerContext);

  useEffect(() => (isOpen ? trapFocus(layer.current) : undefined), [isOpen]);

  useEffect(() => (isOpen ? registerLayer() : undefined), [isOpen, registerLayer]);

  // A layout effect is cleaned up as soon as the layer has closed. A quick second press of the back button is then
  // left to the screen below.
  useLayoutEffect(() => {
    if (!isOpen || !onDismiss) return;
    return onBackButton(() => {
      onDismiss();
      return true;
    });
  }, [isOpen, onDismiss]);

  return layer;
};
