import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import { topEdge } from 'ui-components/theme/topEdge';
import appColors from './appColors';
import { articleCardContainerStyle, cardBorderRadius, layerStyles } from './cardStyles';

export { cardBorderRadius, squadStyles } from './cardStyles';

const {
  GREYS_GREY_1,
  GREYS_GREY_3,
  GREYS_GREY_6,
  GREYS_GREY_7,
  HALVORN_BLACK_101010,
  HALVORN_GREY_1_292_F_33,
  PRIMARY_HALVORN_ORANGE,
  PRIMARY_HALVORN_WHITE,
  transparent,
} = appColors;

const sharedStyles = StyleSheet.create({
  ...layerStyles,
  backgroundStyle: { backgroundColor: HALVORN_BLACK_101010 },
  flex1: { flex: 1 },
  flexRow: { flexDirection: 'row' },
  centerAlign: { alignItems: 'center' },
  blackBackgroundScreenStyle: { flex: 1, backgroundColor: HALVORN_BLACK_101010 },
  darkGrayBackgroundScreenStyle: { flex: 1, backgroundColor: HALVORN_GREY_1_292_F_33 },
  defaultCardStyle: {
    ...topEdge,
    backgroundColor: GREYS_GREY_1,
    borderRadius: cardBorderRadius,
  },
  defaultButtonMargins: { marginHorizontal: scaleModerate(30) },
});

export default sharedStyles;

export const contentHubArticleCardStyles = StyleSheet.create({
  articleCardContainerStyle: { ...articleCardContainerStyle, backgroundColor: GREYS_GREY_1 },
});

export const pickerStyles = StyleSheet.create({
  containerStyle: {},
  modalTopContainer: { flex: 1, maxHeight: scaleModerate(50), backgroundColor: GREYS_GREY_7 },
  pickerBackgroundViewStyle: { flex: 1, backgroundColor: PRIMARY_HALVORN_WHITE },
  closeModalButtonViewStyle: { flex: 1, backgroundColor: transparent },
  pickerChildrenContainerViewStyle: { justifyContent: 'flex-end' },
  pickerDoneButtonStyle: { flex: 1, justifyContent: 'center' },
  pickerLineBreakViewStyle: { width: '100%', height: 1, backgroundColor: GREYS_GREY_6 },
  androidPickerStyle: { position: 'absolute', color: transparent, backgroundColor: transparent },
  iosDoneButton: { color: PRIMARY_HALVORN_ORANGE, marginRight: scaleModerate(20) },
  iosCancelButton: { color: GREYS_GREY_3, marginRight: scaleModerate(20) },
});
