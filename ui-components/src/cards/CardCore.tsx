import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleByHeight, scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

export type CardProps = {
  title?: string;
  /** Shown at the end of the header. */
  icon?: ReactNode;
  /** Shown between the title and the icons. */
  cardButton?: ReactNode;
  children?: ReactNode;
  ignoreHeader?: boolean;
  ignoreBody?: boolean;
  headerNoOfLines?: number;
  headerAdjustsFontSizeToFit?: boolean;
  /** Connects the card to the banner above it. The card is then narrower, and only its lower corners are round. */
  proMatch?: boolean;
  cardContainerStyle?: StyleProp<ViewStyle>;
  cardHeaderStyle?: StyleProp<ViewStyle>;
  cardTitleStyle?: StyleProp<TextStyle>;
  cardBodyStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** What the cards of the app and of the kit do differently. */
type CardCoreProps = CardProps & {
  /** The look of the card's box, except with `proMatch`. */
  boxStyle: StyleProp<ViewStyle>;
  headerTop: number;
  titleStyle: TextStyle;
  titleTestIdSuffix: string;
  shareButton?: ReactNode;
};

export const cardBorderRadius = scaleByHeight(6);

/** A card without a title keeps an empty line in its place. */
export const shownTitle = (title?: string) => title || ' ';

export const CardCore = ({
  title,
  icon,
  cardButton,
  children,
  ignoreHeader,
  ignoreBody,
  headerNoOfLines,
  headerAdjustsFontSizeToFit,
  proMatch,
  cardContainerStyle,
  cardHeaderStyle,
  cardTitleStyle,
  cardBodyStyle,
  testID,
  boxStyle,
  headerTop,
  titleStyle,
  titleTestIdSuffix,
  shareButton,
}: CardCoreProps) => (
  <View style={[proMatch ? styles.proMatchBox : boxStyle, cardContainerStyle]} testID={testID}>
    {!ignoreHeader && (
      <View style={[styles.header, { paddingTop: headerTop }, cardHeaderStyle]} testID={testID}>
        <HalvornText
          style={[titleStyle, styles.title, cardTitleStyle]}
          numberOfLines={headerNoOfLines}
          isHeading={Boolean(title)}
          adjustsFontSizeToFit={headerAdjustsFontSizeToFit}
          testID={testID && `${testID}${titleTestIdSuffix}`}
        >
          {shownTitle(title)}
        </HalvornText>
        {cardButton}
        {(icon || shareButton) && (
          <View style={styles.icons}>
            {icon && <View>{icon}</View>}
            {shareButton && <View>{shareButton}</View>}
          </View>
        )}
      </View>
    )}
    {!ignoreBody && <View style={[styles.body, cardBodyStyle]}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  proMatchBox: {
    alignSelf: 'center',
    width: '90%',
    marginBottom: scaleModerate(16),
    marginHorizontal: scaleModerate(16),
    borderBottomLeftRadius: cardBorderRadius,
    borderBottomRightRadius: cardBorderRadius,
    backgroundColor: uiKitColors.GREYS_GREY_1,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleModerate(10),
    paddingHorizontal: scaleModerate(20),
    marginBottom: scaleModerate(5),
  },
  title: {
    flexShrink: 1,
    // In a browser, a long word would otherwise push the icons out of the card.
    minWidth: 0,
  },
  icons: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(10),
  },
  body: {
    padding: 20,
  },
});
