import { StyleSheet, View } from 'react-native';
import { HalvornButton, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { useInsets } from '@/platform/screen/insets';

/** The bar at the bottom of the intro, with the button that opens the demo. */
export const DemoBar = ({ onPress }: { onPress: () => void }) => {
  const { bottom } = useInsets();
  return (
    <View style={[styles.bar, { height: HEIGHT + bottom, paddingBottom: bottom }]}>
      <BodyText style={styles.text}>{translate('common.Try for free!')}</BodyText>
      <HalvornButton
        secondary
        orangeOutline
        noFlex
        buttonStyle={styles.button}
        childrenContainerStyle={styles.button}
        textStyle={styles.buttonText}
        buttonTestID="demoMode"
        onPress={onPress}
      >
        {translate('demoOverlayView.Demo mode').toUpperCase()}
      </HalvornButton>
    </View>
  );
};

const HEIGHT = scaleModerate(60);
const BUTTON_HEIGHT = scaleModerate(30);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleModerate(20),
    backgroundColor: appColors.GREYS_GREY_1,
  },
  text: { ...appTypography.HEADING_6, flexShrink: 1 },
  /** The kit sets a minimum and a maximum height too, so a lower button has to replace all three. */
  button: {
    width: scaleModerate(150),
    height: BUTTON_HEIGHT,
    minHeight: BUTTON_HEIGHT,
    maxHeight: BUTTON_HEIGHT,
  },
  buttonText: { color: appColors.PRIMARY_HALVORN_ORANGE },
});
