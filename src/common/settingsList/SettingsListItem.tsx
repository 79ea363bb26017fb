import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, scaleModerate } from 'ui-components';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { SettingsListTexts, type SettingsListTextsProps } from './SettingsListTexts';

type SettingsListItemProps = SettingsListTextsProps & {
  containerStyle?: StyleProp<ViewStyle>;
  heading?: string;
  /** Puts a link at the row's right end. */
  linkButtonName?: string;
  /** The text of a status pill at the row's right end. If there is a link, the pill is not shown. */
  statusButtonName?: string;
  statusButtonChildrenStyle?: StyleProp<ViewStyle>;
  /** For a row that shows texts and can't be pressed. */
  textOnly?: boolean;
  rightButtonName?: keyof typeof RIGHT_ICONS;
  iconSize?: number;
  onPress?: () => void;
  /** Names the touchable row or the link. */
  accessibilityLabel?: string;
  testID?: string;
};

const RIGHT_ICONS = {
  'angle-right': 'icon24PxChevronRight',
  clone: 'clone',
} as const satisfies Record<string, IconName>;

type HeadingProps = Pick<SettingsListItemProps, 'heading' | 'tintColor'>;

const Heading = ({ heading, tintColor }: HeadingProps) =>
  heading ? <BodyText style={[styles.heading, tintColor && { color: tintColor }]}>{heading}</BodyText> : null;

/** Heading at the left, something to touch or to read at the right. */
const HeadingRow = ({ children, ...heading }: HeadingProps & { children: ReactNode }) => (
  <View style={styles.spreadRow}>
    <Heading {...heading} />
    {children}
  </View>
);

const SettingsListItem = ({
  containerStyle,
  heading,
  linkButtonName,
  statusButtonName,
  statusButtonChildrenStyle,
  textOnly,
  rightButtonName,
  iconSize = 30,
  onPress,
  accessibilityLabel,
  testID,
  ...texts
}: SettingsListItemProps) => {
  const { additionalText, tintColor } = texts;

  if (linkButtonName) {
    return (
      <View style={[styles.row, containerStyle]}>
        <HeadingRow heading={heading} tintColor={tintColor}>
          <ActionButton
            textOnlyButton
            textUnderline
            onPress={onPress}
            accessibilityLabel={accessibilityLabel}
            buttonTestID={testID}
          >
            {linkButtonName}
          </ActionButton>
        </HeadingRow>
        {additionalText ? <BodyText>{additionalText}</BodyText> : null}
      </View>
    );
  }

  if (statusButtonName) {
    return (
      <View style={[styles.row, containerStyle]}>
        <HeadingRow heading={heading} tintColor={tintColor}>
          <ActionButton
            statusButton
            disabled
            childrenContainerStyle={[styles.status, statusButtonChildrenStyle]}
          >
            {statusButtonName}
          </ActionButton>
        </HeadingRow>
      </View>
    );
  }

  return (
    <View style={[styles.row, containerStyle]}>
      <Heading heading={heading} tintColor={tintColor} />
      {textOnly ? (
        <SettingsListTexts {...texts} />
      ) : (
        <Touchable
          style={styles.spreadRow}
          hitSlop={touchSlop(rightButtonName ? iconSize : LINE_HEIGHT)}
          onPress={onPress}
          accessibilityLabel={accessibilityLabel}
          testID={testID}
        >
          <SettingsListTexts {...texts} />
          {rightButtonName && (
            <Icon
              name={RIGHT_ICONS[rightButtonName]}
              size={iconSize}
              color={tintColor ?? appColors.PRIMARY_HALVORN_WHITE}
              style={styles.icon}
            />
          )}
        </Touchable>
      )}
    </View>
  );
};

const LINE_HEIGHT = 20;
const GAP = scaleModerate(10);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: GAP,
  },
  spreadRow: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GAP,
  },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    alignSelf: 'center',
    flexShrink: 1,
    // Leaves the value room to be read.
    maxWidth: '70%',
  },
  status: {
    width: scaleModerate(110),
    height: scaleModerate(28),
    paddingVertical: scaleModerate(1),
    paddingHorizontal: scaleModerate(3),
  },
  icon: {
    alignSelf: 'center',
  },
});

export default SettingsListItem;
