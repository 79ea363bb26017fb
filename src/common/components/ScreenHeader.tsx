import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

/** The screen below has its arrow in the same place, so a double tap would leave that one too. */
const DOUBLE_TAP_MS = 400;

let leftTappedAt = 0;

const unlessDoubleTap = (action: (() => void) | undefined) => () => {
  const isDoubleTap = Date.now() - leftTappedAt < DOUBLE_TAP_MS;
  if (isDoubleTap) return;
  leftTappedAt = Date.now();
  action?.();
};

const ScreenHeader = ({
  leftAccessibilityLabel,
  rightAccessibilityLabel,
  leftIconFunc,
  ...props
}: ScreenHeaderProps) => (
  <HeaderView
    {...props}
    leftIconFunc={unlessDoubleTap(leftIconFunc)}
    leftIconTestID={leftAccessibilityLabel}
    rightIconTestID={rightAccessibilityLabel}
  />
);

export default ScreenHeader;
