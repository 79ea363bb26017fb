import { StyleSheet } from 'react-native';
import { type HeaderProps, HeaderView } from 'ui-components/headers/HeaderView';

type ScreenHeaderProps = HeaderProps & {
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
};

/** The header of a dark screen, unless `lightTheme` is false. Shows every title in capitals. */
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
