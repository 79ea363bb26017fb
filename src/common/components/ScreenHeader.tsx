import { StyleSheet } from 'react-native';
import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

/** Writes every title in capitals, whatever its words come from. */
const ScreenHeader = ({
  leftAccessibilityLabel,
  rightAccessibilityLabel,
  headerTextStyle,
  ...props
}: ScreenHeaderProps) => (
  <HeaderView
    {...props}
    headerTextStyle={[styles.title, headerTextStyle]}
    leftIconTestID={leftAccessibilityLabel}
    rightIconTestID={rightAccessibilityLabel}
  />
);

const styles = StyleSheet.create({ title: { textTransform: 'uppercase' } });

export default ScreenHeader;
