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
  /** The text of a link at the right end of the row. */
  linkButtonName?: string;
  /** The text of a status label at the right end of the row. It is not shown if there is a link. */
  statusButtonName?: string;
  statusButtonChildrenStyle?: StyleProp<ViewStyle>;
  /** Set this for a row that only shows texts and can't be tapped. */
  textOnly?: boolean;
  /** The icon at the right end of a row that can be tapped. */
  rightButtonName?: keyof typeof RIGHT_ICONS;
  iconSize?: number;
  onPress?: () => void;
  /** Names the row or its link for screen readers. */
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

/** Shows the heading on the left, and a control or a text on the right. */
const HeadingRow = ({ children, ...heading }: HeadingProps & { children: ReactNode }) => (
  <View style={styles.spreadRow}>
    <Heading {...heading} />
    {children}
  </View>
);

/** A row of a settings list: texts with a link or a status next to them, only texts, or a row that can be tapped. */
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
    // Leaves enough space for the value.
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
