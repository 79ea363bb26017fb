import type { ReactNode } from 'react';
import { HalvornText, type HalvornTextProps } from 'ui-components/text/HalvornText';

export type BodyTextProps = Omit<HalvornTextProps, 'onPress'>;

/** The app's own plain text: the kit's, without the tap. */
const BodyText: (props: BodyTextProps) => ReactNode = HalvornText;

export default BodyText;
