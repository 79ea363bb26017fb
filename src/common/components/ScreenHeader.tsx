import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

const ScreenHeader = ({ leftAccessibilityLabel, rightAccessibilityLabel, ...props }: ScreenHeaderProps) => (
  <HeaderView {...props} leftIconTestID={leftAccessibilityLabel} rightIconTestID={rightAccessibilityLabel} />
);

export default ScreenHeader;
