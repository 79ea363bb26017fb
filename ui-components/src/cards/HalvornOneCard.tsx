import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardCore, type CardProps, cardBorderRadius } from './CardCore';

export const HalvornOneCard = (props: CardProps) => (
  <CardCore
    {...props}
    boxStyle={styles.box}
    headerTop={scaleModerate(16)}
    titleStyle={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}
    titleSuffix="Header"
  />
);

const styles = StyleSheet.create({
  /** The shadow is a fine grey edge along the card's top. */
  box: {
    marginTop: 1,
    borderRadius: cardBorderRadius,
    backgroundColor: uiKitColors.GREYS_GREY_1,
    shadowColor: uiKitColors.GREYS_GREY_4,
    shadowOffset: { width: 0, height: -1 },
    shadowRadius: 0,
    shadowOpacity: 1,
  },
});
