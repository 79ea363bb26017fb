import type { ComponentProps } from 'react';
import Svg from 'react-native-svg';
import { isWeb } from '@/platform/device/os';

/** Shapes that mean nothing to a screen reader. A browser would call them an image without a name. */
export const Drawing = (props: ComponentProps<typeof Svg>) => <Svg {...props} aria-hidden={isWeb()} />;
