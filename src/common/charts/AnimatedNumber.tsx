import type { ComponentProps } from 'react';
import { HalvornText } from 'ui-components';
import { useTween } from './useTween';

interface AnimatedNumberProps extends Omit<ComponentProps<typeof HalvornText>, 'children'> {
  value: number;
  /** Stands before the number, such as "+". */
  sign?: string;
  /** Follows the number as it is given: with a blank where one is wanted. */
  unit?: string;
  skipAnimation?: boolean;
}

const decimalsOf = (value: number) => String(value).split('.')[1]?.length ?? 0;

/** A figure that counts up to its value, with as many decimals on the way as at the end. */
export const AnimatedNumber = ({
  value,
  sign = '',
  unit = '',
  skipAnimation = false,
  ...text
}: AnimatedNumberProps) => {
  const [shown = value] = useTween([value], { risesAtFirst: true, skipAnimation });
  const number = shown === value ? String(value) : shown.toFixed(decimalsOf(value));
  return (
    <HalvornText accessibilityLabel={`${sign}${value}${unit}`} {...text}>
      {`${sign}${number}${unit}`}
    </HalvornText>
  );
};
