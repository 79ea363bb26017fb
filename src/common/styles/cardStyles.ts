import { StyleSheet } from 'react-native';
import { scaleByHeight } from 'ui-components/theme/scale';

export const cardBorderRadius = scaleByHeight(6);

export const squadStyles = StyleSheet.create({
  profileImageContainerStyle: {
    paddingTop: scaleByHeight(12),
    justifyContent: 'center',
  },
});

export const articleCardContainerStyle = {
  overflow: 'hidden',
  borderRadius: cardBorderRadius,
  marginVertical: scaleByHeight(22),
  marginHorizontal: scaleByHeight(15),
} as const;

export const layerStyles = StyleSheet.create({
  screenStyle: {
    flex: 1,
    flexDirection: 'column',
  },
  appNewsModalStyle: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: 1000,
  },
  loaderContainerStyle: {
    justifyContent: 'center',
    alignItems: 'center',
  },
});
