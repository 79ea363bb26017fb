import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { useHiddenInCapture } from 'ui-components/images/captureContext';
import { Icon, type IconName } from 'ui-components/images/Icon';
import { iconButtonLabel } from 'ui-components/images/iconLabels';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleByHeight, scaleModerate } from 'ui-components/theme/scale';
import { textStyle } from 'ui-components/theme/typography';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { useHeaderTop } from './useHeaderTop';

export type HeaderProps = {
  headerText?: string;
  /** Makes the icons and the title white, for a dark screen. Otherwise they are black. */
  lightTheme?: boolean;
  leftIcon?: IconName;
  rightIcon?: IconName;
  leftIconFunc?: () => void;
  rightIconFunc?: () => void;
  /** Shown if no icon is given. */
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  isLeftDisabled?: boolean;
  isRightDisabled?: boolean;
  isLeftHidden?: boolean;
  isRightHidden?: boolean;
  hideText?: boolean;
  /** Shows `image` instead of the title. */
  showCenterImage?: boolean;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  headerTextStyle?: StyleProp<TextStyle>;
  /** Adds a mark to the icon while a filter is applied. */
  showFilterBadge?: boolean;
  style?: StyleProp<ViewStyle>;
};

type HeaderViewProps = HeaderProps & {
  /** Without a label in `iconLabels.ts`, an icon's test ID is also its label for screen readers. */
  leftIconTestID?: string;
  rightIconTestID?: string;
};

type SlotProps = {
  icon?: IconName;
  component?: ReactNode;
  isHidden?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
  style: ViewStyle;
  color: string;
  testID?: string;
};

const Slot = ({ icon, component, isHidden, isDisabled, onPress, style, color, testID }: SlotProps) => {
  const { invisible } = useHiddenInCapture();
  if (isHidden) return null;
  if (!icon) return component;
  return (
    <Touchable
      style={[styles.iconButton, style]}
      hitSlop={touchSlop(HEIGHT)}
      onPress={onPress}
      disabled={isDisabled}
      testID={testID}
      accessibilityLabel={iconButtonLabel(icon) ?? testID}
    >
      <Icon name={icon} size={ICON_SIZE} color={color} style={invisible} />
    </Touchable>
  );
};

/** A title with more characters than this may need a third line on a small phone, so it gets a smaller font. */
const MAX_LENGTH_IN_TWO_LINES = 26;

/** A title with more characters than this, if it were centred, could touch a text at the header's end. */
const MAX_LENGTH_BESIDE_TEXT = 16;

export const HeaderView = ({
  headerText,
  lightTheme,
  hideText,
  showCenterImage,
  image,
  imageStyle,
  headerTextStyle,
  showFilterBadge,
  style,
  leftIconTestID = headerText,
  rightIconTestID = headerText,
  ...slots
}: HeaderViewProps) => {
  const color = lightTheme ? PRIMARY_HALVORN_WHITE : PRIMARY_HALVORN_BLACK;
  const paddingTop = useHeaderTop(scaleModerate(14), scaleModerate(33));
  const letters = headerText?.length ?? 0;
  const isLong = letters > MAX_LENGTH_IN_TWO_LINES;
  const isCentred = !slots.rightComponent || letters <= MAX_LENGTH_BESIDE_TEXT;
  const sideStyle = [styles.side, isCentred && styles.equalSide];
  return (
    <View style={[styles.header, { paddingTop }, style]}>
      <View style={styles.row}>
        <View style={sideStyle}>
          <Slot
            icon={slots.leftIcon}
            component={slots.leftComponent}
            isHidden={slots.isLeftHidden}
            isDisabled={slots.isLeftDisabled}
            onPress={slots.leftIconFunc}
            style={styles.leftIcon}
            color={color}
            testID={leftIconTestID}
          />
        </View>
        {showCenterImage && image && <Image source={image} style={imageStyle} />}
        {!showCenterImage && !hideText && (
          <View accessible accessibilityRole="header" style={styles.centre}>
            <HalvornText style={[styles.title, isLong && styles.longTitle, { color }, headerTextStyle]}>
              {headerText}
            </HalvornText>
          </View>
        )}
        <View style={[sideStyle, styles.rightSide]}>
          <Slot
            icon={slots.rightIcon}
            component={slots.rightComponent}
            isHidden={slots.isRightHidden}
            isDisabled={slots.isRightDisabled}
            onPress={slots.rightIconFunc}
            style={styles.rightIcon}
            color={color}
            testID={rightIconTestID}
          />
          {showFilterBadge && <View style={styles.filterBadge} />}
        </View>
      </View>
    </View>
  );
};

const ICON_SIZE = 24;
const HEIGHT = scaleByHeight(25);
const { PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } = uiKitColors;

const styles = StyleSheet.create({
  header: {
    paddingBottom: scaleModerate(20),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT,
  },
  side: {
    flexGrow: 1,
    minWidth: scaleByHeight(35) + ICON_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
  },
  // Keeps the title centred, whatever is to its left and right.
  equalSide: {
    flex: 1,
  },
  rightSide: {
    justifyContent: 'flex-end',
  },
  iconButton: {
    height: HEIGHT,
    justifyContent: 'center',
  },
  leftIcon: {
    paddingLeft: scaleByHeight(20),
    paddingRight: scaleByHeight(10),
  },
  rightIcon: {
    paddingLeft: scaleByHeight(10),
    paddingRight: scaleByHeight(25),
  },
  centre: {
    flexShrink: 1,
  },
  title: {
    ...uiKitTypography.MARK_PRO_LIGHT_THEME_HEADING_HEADING_4,
    textAlign: 'center',
  },
  longTitle: textStyle('MarkPro-Bold', 14, 18),
  filterBadge: {
    position: 'absolute',
    top: 0,
    right: scaleByHeight(25),
    width: scaleModerate(8),
    height: scaleModerate(8),
    borderRadius: scaleModerate(8),
    backgroundColor: PRIMARY_HALVORN_ORANGE,
  },
});
