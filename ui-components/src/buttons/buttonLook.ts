import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { responsivePixelSize } from 'ui-components/theme/pointSizes';
import { scaleModerate } from 'ui-components/theme/scale';
import { textStyle } from 'ui-components/theme/typography';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

const { GREYS_GREY_3, PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } = uiKitColors;

export type ButtonLook = {
  /** The style of the touchable view around the box. */
  touch?: ViewStyle;
  /** Replaces `touch` for a button that must not grow into the free space of its parent. */
  fixedTouch?: ViewStyle;
  box?: StyleProp<ViewStyle>;
  disabledBox?: StyleProp<ViewStyle>;
  label: TextStyle;
  /** Added to `label` if the text does not fit on one line. */
  longLabel?: TextStyle;
  iconTint?: string;
  /** The height of the touchable view. */
  height: number;
};

/** If a button sets several kinds, the first one in this list is used. */
const KIND_ORDER = ['primary', 'secondary', 'whiteTextOnlyButton', 'textOnlyButton'] as const;
export type ButtonKind = (typeof KIND_ORDER)[number];

type ButtonKinds = Record<ButtonKind, Partial<ButtonLook>>;

const LINE_HEIGHT = 20;

/** The look of a button that has no kind: a black text without a box. */
export const bareLook: ButtonLook = {
  label: uiKitTypography.MARK_PRO_LIGHT_THEME_BODY_BODY_2,
  height: LINE_HEIGHT,
};

/** Two lines of this height fit into the button's box, which does not grow. */
const inCapitals = { lineHeight: responsivePixelSize(18), textTransform: 'uppercase' } as const;

const longLabel = textStyle('MarkPro-Bold', 13, 16, 0.5);

const disabledFill = { backgroundColor: GREYS_GREY_3 };

type KindOptions = {
  height: number;
  secondaryBorderWidth: number;
  primaryLabel: TextStyle;
  secondaryLabel: TextStyle;
  whiteTextLabel: TextStyle;
};

export const buttonKinds = (options: KindOptions): ButtonKinds => {
  const height = scaleModerate(options.height);
  // Without the minimum, a growing button would shrink to its text in a browser.
  const fixed = { height, minHeight: height, maxHeight: height };
  const touchStyles = { touch: { flex: 1, ...fixed }, fixedTouch: fixed };
  // Removes the styles of the look to which a text-only kind is added.
  const noTouchStyles = { touch: undefined, fixedTouch: undefined };
  const box: ViewStyle = {
    flex: 1,
    width: '100%',
    paddingHorizontal: scaleModerate(6),
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    ...fixed,
  };
  const outline: ViewStyle = {
    ...box,
    borderStyle: 'solid',
    borderWidth: options.secondaryBorderWidth,
    borderColor: PRIMARY_HALVORN_WHITE,
  };
  return {
    primary: {
      ...touchStyles,
      height,
      box: { ...box, backgroundColor: PRIMARY_HALVORN_ORANGE },
      disabledBox: { ...box, ...disabledFill },
      label: { ...options.primaryLabel, ...inCapitals },
      longLabel,
      iconTint: PRIMARY_HALVORN_BLACK,
    },
    secondary: {
      ...touchStyles,
      height,
      box: outline,
      disabledBox: { ...outline, ...disabledFill },
      label: { ...options.secondaryLabel, ...inCapitals },
      longLabel,
      iconTint: PRIMARY_HALVORN_WHITE,
    },
    whiteTextOnlyButton: {
      ...noTouchStyles,
      disabledBox: disabledFill,
      label: options.whiteTextLabel,
      iconTint: PRIMARY_HALVORN_WHITE,
    },
    textOnlyButton: {
      ...noTouchStyles,
      disabledBox: disabledFill,
      label: uiKitTypography.MARK_PRO_LIGHT_THEME_LINK_PRIMARY_LINK,
      iconTint: PRIMARY_HALVORN_ORANGE,
    },
  };
};

/** Returns the first name in `order` whose flag is set. */
export const firstFlag = <Name extends string>(
  order: readonly Name[],
  flags: Partial<Record<Name, boolean>>,
) => order.find((name) => flags[name]);

/** Adds the button's kind to its look. Where both set the same property, the kind wins. */
export const withKind = (
  look: ButtonLook,
  kinds: ButtonKinds,
  flags: Partial<Record<ButtonKind, boolean>>,
): ButtonLook => {
  const kind = firstFlag(KIND_ORDER, flags);
  return kind ? { ...look, ...kinds[kind] } : look;
};
