import { StyleSheet } from 'react-native';
import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

/** A header with white text and icons, for dark screens, unless `lightTheme` is false. All titles are in capitals. */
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
    // `HeaderView` uses the test IDs as labels for screen readers, too.
    leftIconTestID={leftAccessibilityLabel}
    rightIconTestID={rightAccessibilityLabel}
  />
);

const styles = StyleSheet.create({ title: { textTransform: 'uppercase' } });

export default ScreenHeader;
