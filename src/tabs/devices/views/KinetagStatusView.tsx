import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornText, type IconName, scaleByHeight, scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import { MAIN_BUTTON_HEIGHT, MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import type { PodLightingData } from '@/tabs/devices/picture/podLightOf';
import { BluetoothStatusIndicator } from './BluetoothStatusIndicator';
import { BusyTickIndicator } from './BusyTickIndicator';
import { DeviceHeadingView } from './DeviceHeadingView';
import { TrackerDeviceImage } from './TrackerDeviceImage';
import { TransferProgress } from './TransferProgress';

interface KinetagStatusViewProps {
  deviceComponentType?: DeviceComponentType;
  isBluetoothOn?: boolean;
  batteryLevel?: number | null;
  headingText?: string;
  bodyText?: string;
  buttonText?: string;
  buttonAction?: () => void;
  buttonDisabled?: boolean;
  buttonIcon?: IconName;
  isOutlineButton?: boolean;
  secondaryButtonText?: string;
  secondaryButtonAction?: () => void;
  secondaryButtonDisabled?: boolean;
  showProgress?: boolean;
  progress?: number;
  showLoading?: boolean;
  showTick?: boolean;
  /** Shows the pod's own light on its picture. */
  podLightingData?: PodLightingData;
}

const { RUNVIK, RUNVIK_STRIVON, STRIVON } = DeviceComponentType;

const TopRow = ({ isBluetoothOn = false, batteryLevel }: KinetagStatusViewProps) => (
  <View style={styles.topRow}>
    <BluetoothStatusIndicator isBleOn={isBluetoothOn} />
    {Boolean(batteryLevel) && (
      <HalvornText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
        {translate('kinetagBatteryIndicator.{{0}}% Power', [Number(batteryLevel)]).toUpperCase()}
      </HalvornText>
    )}
  </View>
);

type PodPicturesProps = Pick<KinetagStatusViewProps, 'deviceComponentType' | 'podLightingData'> & {
  showsBothBrands: boolean;
};

const PodPictures = ({ deviceComponentType, podLightingData, showsBothBrands }: PodPicturesProps) => (
  <View style={styles.pictures}>
    <TrackerDeviceImage
      deviceComponentType={showsBothBrands ? RUNVIK : deviceComponentType}
      podLightingData={podLightingData}
      style={styles.picture}
    />
    {showsBothBrands && <TrackerDeviceImage deviceComponentType={STRIVON} style={styles.picture} />}
  </View>
);

/** After its meaning has changed, a button ignores taps for this long: they may be meant for the old one. */
const PAUSE_AFTER_CHANGE_MS = 1000;

/** False for a moment after an enabled button has changed its meaning in place. */
const useIsSettled = (meaning: string | undefined) => {
  const [shown, setShown] = useState({ meaning, hasJustChanged: false });
  if (shown.meaning !== meaning) {
    setShown({ meaning, hasJustChanged: shown.meaning !== undefined && meaning !== undefined });
  }
  const { hasJustChanged } = shown;
  useEffect(() => {
    if (hasJustChanged) {
      const timer = setTimeout(() => setShown({ meaning, hasJustChanged: false }), PAUSE_AFTER_CHANGE_MS);
      return () => clearTimeout(timer);
    }
  }, [meaning, hasJustChanged]);
  return !hasJustChanged;
};

/** The main button. A state without one can show the progress of its work there. */
const MainButtonOrProgress = (props: KinetagStatusViewProps) => {
  const isSettled = useIsSettled(props.buttonDisabled ? undefined : props.buttonText);
  if (props.buttonText) {
    const buttonType = props.isOutlineButton ? { secondary: true } : { primary: true };
    return (
      <View style={!isSettled && styles.untouchable}>
        <MainButton
          {...buttonType}
          icon={props.buttonIcon}
          disabled={props.buttonDisabled}
          onPress={props.buttonAction}
          buttonTestID="trackerMainButton"
        >
          {props.buttonText}
        </MainButton>
      </View>
    );
  }
  return props.showProgress && <TransferProgress progress={props.progress ?? 0} />;
};

/**
 * The card in which the tracker shows every state. Below the pictures and the heading, three parts keep their
 * places from state to state: a text, a second button or an indicator, and the main button.
 */
export const KinetagStatusView = (props: KinetagStatusViewProps) => {
  const { deviceComponentType, isBluetoothOn, headingText, bodyText, secondaryButtonText } = props;
  const showsBothBrands = deviceComponentType === RUNVIK_STRIVON || !isBluetoothOn;
  const heading = <DeviceHeadingView deviceComponentType={deviceComponentType} headingText={headingText} />;
  const indicator = <BusyTickIndicator showLoading={props.showLoading} showTick={props.showTick} />;
  /** A tick with nothing else to say moves up into the empty place of the text. */
  const isTickInBody = props.showTick && !bodyText && !secondaryButtonText;
  return (
    <CardContainer ignoreHeader>
      {showsBothBrands ? heading : <TopRow {...props} />}
      <PodPictures
        deviceComponentType={deviceComponentType}
        podLightingData={props.podLightingData}
        showsBothBrands={showsBothBrands}
      />
      {!showsBothBrands && heading}
      <View style={styles.body}>
        {isTickInBody && indicator}
        {Boolean(bodyText) && (
          <HalvornText style={[appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, styles.text]}>
            {bodyText}
          </HalvornText>
        )}
      </View>
      <View style={styles.slot}>
        {secondaryButtonText ? (
          <ActionButton
            whiteTextOnlyButton
            textUnderline
            textStyle={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}
            hitSlop={SECONDARY_TOUCH_SLOP}
            disabled={props.secondaryButtonDisabled}
            onPress={props.secondaryButtonAction}
          >
            {secondaryButtonText}
          </ActionButton>
        ) : (
          !isTickInBody && indicator
        )}
      </View>
      <View style={styles.slot}>
        <MainButtonOrProgress {...props} />
      </View>
    </CardContainer>
  );
};

/** Smaller on short phones, so that the buttons stay in view. */
const PICTURE_MARGIN = Math.max(12, scaleByHeight(80) - 68);

const SECONDARY_TOUCH_SLOP = { top: 20, bottom: 20 };

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  topRow: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  pictures: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleModerate(16),
    marginVertical: PICTURE_MARGIN,
  },
  picture: { width: scaleModerate(86), height: scaleModerate(138) },
  /** Holds three lines, so that the buttons stay where they are. */
  body: { minHeight: scaleModerate(62) },
  text: { textAlign: 'center' },
  slot: { minHeight: MAIN_BUTTON_HEIGHT, justifyContent: 'center', marginTop: scaleModerate(8) },
});
