import type { ReactNode } from 'react';
import { HalvornText, type HalvornTextProps } from 'ui-components/text/HalvornText';

type BodyTextProps = Omit<HalvornTextProps, 'onPress'>;

/** The kit's text, without `onPress`. */
const BodyText: (props: BodyTextProps) => ReactNode = HalvornText;

export default BodyText;
