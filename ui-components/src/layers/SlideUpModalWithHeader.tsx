import type { RefObject } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { translate } from '../../../src/i18n/translate';
import { Touchable } from '../buttons/Touchable';
import { touchSlop } from '../buttons/touchSlop';
import { Icon, type IconName } from '../images/Icon';
import { HalvornText } from '../text/HalvornText';
import { scaleModerate } from '../theme/scale';
import uiKitColors from '../theme/uiKitColors';
import uiKitTypography from '../theme/uiKitTypography';
import { type SheetHandle, SlideUpModal, type SlideUpModalProps } from './SlideUpModal';

interface SlideUpModalWithHeaderProps
  extends Pick<
    SlideUpModalProps,
    'adjustToContentHeight' | 'modalMaxHeight' | 'withHandle' | 'handleStyle' | 'style' | 'children'
  > {
  modalRef: RefObject<SheetHandle | null>;
  header: string;
  icon: IconName;
  onCloseAction?: () => void;
  headingStyle?: StyleProp<TextStyle>;
}

export const SlideUpModalWithHeader = ({
  modalRef,
  header,
  icon,
  onCloseAction,
  headingStyle,
  style,
  children,
  ...sheetProps
}: SlideUpModalWithHeaderProps) => {
  const close = () => {
    modalRef.current?.close();
    onCloseAction?.();
  };
  return (
    <SlideUpModal modalRef={modalRef} {...sheetProps}>
      <View style={styles.header}>
        <HalvornText style={[styles.heading, headingStyle]}>{header}</HalvornText>
        <Touchable
          onPress={close}
          hitSlop={touchSlop(24, 24)}
          accessibilityLabel={translate('teamInvitationResponseScreen.Dismiss')}
          style={styles.close}
        >
          <Icon name={icon} />
        </Touchable>
      </View>
      <View style={style}>{children}</View>
    </SlideUpModal>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    margin: scaleModerate(16),
    marginBottom: scaleModerate(5),
  },
  heading: { ...uiKitTypography.HEADING_4, color: uiKitColors.PRIMARY_HALVORN_WHITE, flexShrink: 1 },
  close: { alignSelf: 'flex-end', paddingLeft: scaleModerate(30) },
});
