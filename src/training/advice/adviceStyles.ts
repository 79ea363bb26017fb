import { StyleSheet } from 'react-native';
import { cardBorderRadius, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';

export const adviceStyles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderRadius: cardBorderRadius,
    backgroundColor: appColors.HALVORN_GREY_1_292_F_33,
  },
  body: { padding: scaleModerate(20) },
});
