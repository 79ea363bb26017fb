import dayjs from 'dayjs';
import { FlatList, Modal, StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { isPodSnapshot, type PodSnapshot, podTimeToMs } from '@/pod/RecordedSession';
import { uploadSession } from './podCommands';

/** Uploads the session this many times, to test how the server treats duplicates. */
const MANY_TIMES = 5;

interface SnapshotRowProps {
  snapshot: PodSnapshot;
  onUpload: (times: number) => void;
}

const SnapshotRow = ({ snapshot: { sessionNumber, startTime }, onUpload }: SnapshotRowProps) => (
  <View style={styles.row}>
    <Touchable style={styles.session} onPress={() => onUpload(1)}>
      <BodyText style={styles.number}>{sessionNumber}</BodyText>
      <BodyText>{dayjs(podTimeToMs(startTime)).format('D MMM YYYY H:m:s')}</BodyText>
    </Touchable>
    <ActionButton noFlex childrenContainerStyle={styles.many} onPress={() => onUpload(MANY_TIMES)}>
      {`Up (${MANY_TIMES})`}
    </ActionButton>
  </View>
);

interface SnapshotListProps {
  isOpen: boolean;
  onClose: () => void;
}

/** The sessions that the pod listed last. A tap brings one of them to the server. */
export const SnapshotList = ({ isOpen, onClose }: SnapshotListProps) => {
  const dispatch = useAppDispatch();
  const snapshots = useAppSelector(({ pod }) => pod.snapshots);
  const upload = (sessionNumber: number) => (times: number) => {
    onClose();
    dispatch(uploadSession(sessionNumber, times));
  };
  return (
    <Modal visible={isOpen} animationType="fade" onRequestClose={onClose}>
      <SafeAreaScreen testID="snapshotList">
        <ScreenHeader
          lightTheme
          headerText={translate('settingsDebugScreen.Snapshots')}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={onClose}
          isRightHidden
        />
        <FlatList
          data={(snapshots ?? []).filter(isPodSnapshot)}
          keyExtractor={({ sessionNumber }) => String(sessionNumber)}
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            <BodyText>{translate('settingsDebugScreen.Check pod for snapshots first')}</BodyText>
          }
          renderItem={({ item }) => <SnapshotRow snapshot={item} onUpload={upload(item.sessionNumber)} />}
        />
      </SafeAreaScreen>
    </Modal>
  );
};

const styles = StyleSheet.create({
  list: { padding: scaleModerate(24) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: appColors.GREYS_GREY_2,
  },
  session: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: scaleModerate(56) },
  number: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, width: scaleModerate(56) },
  many: {
    height: scaleModerate(40),
    paddingHorizontal: scaleModerate(12),
    borderRadius: 4,
    backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT,
  },
});
