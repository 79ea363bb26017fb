import type { ComponentProps } from 'react';
import Svg from 'react-native-svg';
import { isWeb } from '@/platform/device/os';

/** An SVG that screen readers skip. In a browser, they would otherwise announce an image without a name. */
export const Drawing = (props: ComponentProps<typeof Svg>) => <Svg {...props} aria-hidden={isWeb()} />;
