import { StyleSheet } from 'react-native';
import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

/** A header for dark screens, or for light ones if `lightTheme` is false. Shows every title in capitals. */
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
