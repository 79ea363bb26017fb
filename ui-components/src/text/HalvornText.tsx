import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { withFontFile } from 'ui-components/theme/fontStyle';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

export type HalvornTextProps = {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  ellipsizeMode?: TextProps['ellipsizeMode'];
  adjustsFontSizeToFit?: boolean;
  onPress?: () => void;
  /** Marks the text as a heading. Users of a screen reader can jump from one heading to the next. */
  isHeading?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  ref?: Ref<Text>;
  onLayout?: () => void;
};

const plainText = {
  ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
  color: uiKitColors.PRIMARY_HALVORN_WHITE,
};

/** In a browser, only the mouse activates a link without an address, so the Enter key needs a handler. */
const tappable = (onPress: () => void) => ({
  role: 'link' as const,
  onPress,
  onKeyDown: ({ key }: { key: string }) => {
    if (key === 'Enter') onPress();
  },
});

/** Level 1 is the title of the screen. */
const heading = { role: 'heading', 'aria-level': 2 } as const;

export const HalvornText = ({
  children,
  style,
  numberOfLines = 0,
  ellipsizeMode = 'tail',
  adjustsFontSizeToFit = false,
  onPress,
  isHeading = false,
  accessibilityLabel,
  testID,
  ref,
  onLayout,
}: HalvornTextProps) => (
  <Text
    ref={ref}
    onLayout={onLayout}
    allowFontScaling={false}
    style={withFontFile(StyleSheet.flatten([plainText, style]))}
    numberOfLines={numberOfLines}
    ellipsizeMode={ellipsizeMode}
    adjustsFontSizeToFit={adjustsFontSizeToFit}
    {...(onPress && tappable(onPress))}
    {...(isHeading && heading)}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  >
    {children}
  </Text>
);
