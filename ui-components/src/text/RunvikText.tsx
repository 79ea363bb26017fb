import type { ReactNode } from 'react';
import { HalvornText, type HalvornTextProps } from './HalvornText';

type RunvikTextProps = Pick<HalvornTextProps, 'children' | 'style' | 'numberOfLines'>;

export const RunvikText: (props: RunvikTextProps) => ReactNode = HalvornText;
