import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import { topEdge } from 'ui-components/theme/topEdge';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardCore, type CardProps, cardBorderRadius } from './CardCore';

export const HalvornOneCard = (props: CardProps) => (
  <CardCore
    {...props}
    boxStyle={styles.box}
    headerTop={scaleModerate(16)}
    titleStyle={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}
    titleTestIdSuffix="Header"
  />
);

const styles = StyleSheet.create({
  box: {
    ...topEdge,
    marginTop: 1,
    borderRadius: cardBorderRadius,
    backgroundColor: uiKitColors.GREYS_GREY_1,
  },
});
