import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import appColors from './appColors';
import appTypography from './appTypography';

/** Styles for screens with a title, a text and one or two buttons on top of the success picture. */
const confirmationStyles = StyleSheet.create({
  /** The negative margin moves the title up towards the animation. */
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    marginTop: scaleModerate(-50, 0.3),
    marginHorizontal: scaleModerate(24),
    textAlign: 'center',
  },
  subText: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    color: appColors.PRIMARY_HALVORN_WHITE,
    marginTop: scaleModerate(6),
    marginHorizontal: scaleModerate(24),
    textAlign: 'center',
  },
  mainButtonStyle: {
    flex: 0,
    minHeight: scaleModerate(39),
    marginTop: scaleModerate(35),
    marginBottom: scaleModerate(140),
  },
  lowerButtonStyle: {
    flex: 0,
    minHeight: scaleModerate(39),
    marginTop: scaleModerate(65),
    marginBottom: scaleModerate(10),
  },
  buttonViewStyle: {
    justifyContent: 'flex-end',
    width: '100%',
    paddingHorizontal: scaleModerate(30),
  },
  bottomButton: {
    position: 'absolute',
    bottom: scaleModerate(40),
  },
});

export default confirmationStyles;
