import { StyleSheet, View } from 'react-native';
import { HalvornText, type IconName, scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import appTypography from '@/common/styles/appTypography';
import { isIphoneXOrLarger } from '@/core/device/deviceChecks';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import { TrackerDeviceImage } from './TrackerDeviceImage';

interface NoPodPairedViewProps {
  headerTitle: string;
  deviceTitle: string;
  learnMoreCTAText?: string;
  learnMoreCTAOnPress?: () => void;
  primaryCTAText: string;
  primaryCTAOnPress: () => void;
  primaryCTAIcon?: IconName;
}

const BothPods = () => (
  <View style={[styles.pods, isIphoneXOrLarger() && styles.podsOnLargeIphone]}>
    <TrackerDeviceImage deviceComponentType={DeviceComponentType.RUNVIK} style={styles.pod} />
    <TrackerDeviceImage deviceComponentType={DeviceComponentType.STRIVON} style={styles.tracker} />
  </View>
);

/** Offers to connect a pod, with a picture of what can be connected. */
export const NoPodPairedView = ({
  headerTitle,
  deviceTitle,
  learnMoreCTAText,
  learnMoreCTAOnPress,
  primaryCTAText,
  primaryCTAOnPress,
  primaryCTAIcon,
}: NoPodPairedViewProps) => (
  <CardContainer ignoreHeader>
    <HalvornText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2} isHeading>
      {headerTitle}
    </HalvornText>
    <View style={styles.row}>
      <View style={styles.texts}>
        <HalvornText style={styles.deviceTitle}>{deviceTitle}</HalvornText>
        {learnMoreCTAText && (
          <ActionButton
            whiteTextOnlyButton
            textUnderline
            buttonStyle={styles.learnMore}
            childrenContainerStyle={styles.learnMoreRow}
            textStyle={styles.learnMoreText}
            hitSlop={LEARN_MORE_TOUCH_SLOP}
            onPress={learnMoreCTAOnPress}
          >
            {learnMoreCTAText}
          </ActionButton>
        )}
      </View>
      <BothPods />
    </View>
    <MainButton primary icon={primaryCTAIcon} onPress={primaryCTAOnPress}>
      {primaryCTAText}
    </MainButton>
  </CardContainer>
);

const LEARN_MORE_TOUCH_SLOP = { top: 10, bottom: 10 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: scaleModerate(24) },
  texts: { flex: 1, paddingRight: scaleModerate(8) },
  /** A little smaller than other headings, so that a long word fits beside the pictures. */
  deviceTitle: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
    fontSize: scaleModerate(29),
    lineHeight: scaleModerate(36),
  },
  learnMore: { marginTop: scaleModerate(16) },
  learnMoreRow: { justifyContent: 'flex-start' },
  learnMoreText: { ...appTypography.MARK_PRO_DARK_THEME_LINK_SECONDARY_LINK, textAlign: 'left' },
  pods: { width: scaleModerate(108), height: scaleModerate(118) },
  podsOnLargeIphone: { left: 18 },
  pod: { width: scaleModerate(72), height: scaleModerate(115) },
  tracker: {
    position: 'absolute',
    left: scaleModerate(42),
    width: scaleModerate(62),
    height: scaleModerate(118),
  },
});
