import type { ScrollView, View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

export type CapturableView = View | ScrollView;

/**
 * Resolves to the address of a JPEG picture of the view. With `isWhole`, it shows the whole content of a scroll
 * view, not only the visible part.
 */
export const captureImage = (view: CapturableView, isWhole: boolean): Promise<string> =>
  captureRef(view, {
    format: 'jpg',
    quality: 0.8,
    snapshotContentContainer: isWhole,
    // On Android, whoever receives the picture sees the file's name.
    fileName: 'Runvik-',
  });
