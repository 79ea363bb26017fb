import { StyleSheet } from 'react-native';
import { SlideUpModal, type SlideUpModalProps } from 'ui-components/layers/SlideUpModal';
import { ListItem } from 'ui-components/lists/ListItem';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

interface DeviceInfoModalProps extends Pick<SlideUpModalProps, 'modalRef'> {
  listHeader: string;
  /** Each title must be unique. */
  listData: readonly { title: string; value: string }[];
}

export const DeviceInfoModal = ({ modalRef, listHeader, listData }: DeviceInfoModalProps) => (
  <SlideUpModal modalRef={modalRef} adjustToContentHeight style={styles.list}>
    <HalvornText style={styles.header} isHeading>
      {listHeader}
    </HalvornText>
    {listData.map(({ title, value }) => (
      <ListItem key={title} title={title} value={value} />
    ))}
  </SlideUpModal>
);

const styles = StyleSheet.create({
  list: { gap: scaleModerate(16), padding: scaleModerate(16), paddingBottom: scaleModerate(24) },
  header: { ...uiKitTypography.LABEL_1, color: uiKitColors.GREYS_GREY_5 },
});
