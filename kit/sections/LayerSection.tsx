import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  AbsoluteModal,
  FadeHideView,
  HalvornButton,
  HalvornText,
  type SheetHandle,
  SlideUpModal,
  SlideUpModalWithHeader,
} from 'ui-components';
import { showConfirmAlert } from '@/common/alerts/alertUtil';
import { Portal } from '@/common/components/Portal';
import { Example } from '../Example';
import { report, reportPress } from '../reports';
import { WithState } from '../WithState';

type OpenerProps = { name: string; onPress: () => void };

const Opener = ({ name, onPress }: OpenerProps) => (
  <HalvornButton primary noFlex onPress={onPress}>
    {name}
  </HalvornButton>
);

const AskingBox = () => {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const ask = () => showConfirmAlert('Leave the team?', 'Your sessions stay yours.', reportPress('OK'));
  return (
    <>
      <Opener name="OPEN BOX" onPress={() => setIsOpen(true)} />
      {isOpen && (
        <Portal>
          <AbsoluteModal accessibilityLabel="Team" dismissPress={close} style={styles.box}>
            <HalvornText>A box over the whole screen. A tap outside it closes it.</HalvornText>
            <Opener name="ASK OVER IT" onPress={ask} />
            <HalvornButton textOnlyButton onPress={close}>
              Close
            </HalvornButton>
          </AbsoluteModal>
        </Portal>
      )}
    </>
  );
};

const sheetText = (
  <HalvornText>Pull it down, tap outside it, or press Escape or the back button to close it.</HalvornText>
);

const Sheets = () => {
  const low = useRef<SheetHandle>(null);
  const tall = useRef<SheetHandle>(null);
  return (
    <>
      <Opener name="AS TALL AS ITS CONTENT" onPress={() => low.current?.open()} />
      <Opener name="TALL, WITH A HEADER" onPress={() => tall.current?.open()} />
      <Portal>
        <SlideUpModal modalRef={low} adjustToContentHeight style={styles.sheet}>
          {sheetText}
        </SlideUpModal>
        <SlideUpModalWithHeader
          modalRef={tall}
          header="Players on the pitch"
          icon="icon24PxCross"
          modalMaxHeight="70%"
          onCloseAction={() => report('SlideUpModalWithHeader', 'closed')}
          style={styles.sheet}
        >
          {sheetText}
        </SlideUpModalWithHeader>
      </Portal>
    </>
  );
};

const Fading = ({ children }: { children: ReactNode }) => (
  <WithState<boolean> name="FadeHideView" initialValue>
    {(isVisible, change) => (
      <>
        <Opener name={isVisible ? 'HIDE' : 'SHOW'} onPress={() => change(!isVisible)} />
        <FadeHideView isVisible={isVisible}>{children}</FadeHideView>
      </>
    )}
  </WithState>
);

export const LayerSection = () => (
  <>
    <Example name="AbsoluteModal, with an alert over it">
      <AskingBox />
    </Example>
    <Example name="SlideUpModal, SlideUpModalWithHeader">
      <Sheets />
    </Example>
    <Example name="FadeHideView">
      <Fading>
        <HalvornText>Fades in and out.</HalvornText>
      </Fading>
    </Example>
  </>
);

const styles = StyleSheet.create({
  box: { paddingTop: 24, gap: 16 },
  sheet: { padding: 16, paddingBottom: 32 },
});
