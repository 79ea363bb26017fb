import type { RefObject } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { Icon, type IconName } from 'ui-components/images/Icon';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { translate } from '@/i18n/translate';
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
        <HalvornText style={[styles.heading, headingStyle]} isHeading>
          {header}
        </HalvornText>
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
