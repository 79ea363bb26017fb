import { type ComponentProps, createContext, useContext } from 'react';
import { HalvornText } from 'ui-components';
import { formatNumber } from '@/i18n/format';
import { useTween } from './useTween';

interface AnimatedNumberProps extends Omit<ComponentProps<typeof HalvornText>, 'children'> {
  /** Undefined is shown as a dash. */
  value: number | undefined;
  /** Shown before the number, such as "+". */
  sign?: string;
  /** Shown after the number, without a space between them. */
  unit?: string;
  skipAnimation?: boolean;
}

const decimalsOf = (value: number) => String(value).split('.')[1]?.length ?? 0;

/**
 * The metric that the numbers inside belong to. When it changes, they count up from 0, not from their old values.
 */
export const MetricContext = createContext('');

const CountingNumber = ({
  value,
  sign = '',
  unit = '',
  skipAnimation = false,
  ...text
}: AnimatedNumberProps) => {
  const [shown] = useTween([value ?? 0], { startsFromZero: true, skipAnimation });
  const isMoving = value !== undefined && shown !== undefined && shown !== value;
  const number = formatNumber(isMoving ? shown.toFixed(decimalsOf(value)) : value);
  return (
    <HalvornText accessibilityLabel={`${sign}${formatNumber(value)}${unit}`} {...text}>
      {`${sign}${number}${unit}`}
    </HalvornText>
  );
};

/** A number that counts up to its value. It always has as many decimals as the value. */
export const AnimatedNumber = (props: AnimatedNumberProps) => (
  <CountingNumber key={useContext(MetricContext)} {...props} />
);
