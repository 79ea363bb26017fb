import { StyleSheet } from 'react-native';
import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

/** For a dark screen unless told otherwise. Writes every title in capitals, whatever its words come from. */
const ScreenHeader = ({
  lightTheme = true,
  leftAccessibilityLabel,
  rightAccessibilityLabel,
  headerTextStyle,
  ...props
}: ScreenHeaderProps) => (
  <HeaderView
    {...props}
    lightTheme={lightTheme}
    headerTextStyle={[styles.title, headerTextStyle]}
    leftIconTestID={leftAccessibilityLabel}
    rightIconTestID={rightAccessibilityLabel}
  />
);

const styles = StyleSheet.create({ title: { textTransform: 'uppercase' } });

export default ScreenHeader;
