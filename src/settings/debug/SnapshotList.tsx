import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { FlatList, Modal, StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import { EmptyText } from '@/common/loading/EmptyText';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { podTimeToMs } from '@/platform/pod/podTime';
import { isPodSnapshot, type PodSnapshot } from '@/pod/RecordedSession';
import { useIsPodBusy } from '@/tabs/devices/info/withPodBusy';
import { uploadSession } from './podCommands';

/** The row's button uploads the session this many times, to test how the server treats duplicates. */
const REPEAT_COUNT = 5;

interface SnapshotRowProps {
  snapshot: PodSnapshot;
  onUpload: (times: number) => void;
}

const Columns = ({ number, start, distance }: Record<'number' | 'start' | 'distance', ReactNode>) => (
  <>
    <BodyText style={styles.number}>{number}</BodyText>
    <BodyText style={styles.start}>{start}</BodyText>
    <BodyText style={styles.distance}>{distance}</BodyText>
  </>
);

const Titles = () => (
  <View style={styles.row}>
    <View style={styles.session}>
      <Columns number="#" start="Start Time" distance={translate('settingsDebugScreen.Dist')} />
    </View>
    <View style={styles.repeat} />
  </View>
);

const SnapshotRow = ({ snapshot, onUpload }: SnapshotRowProps) => (
  <View style={styles.row}>
    <Touchable style={styles.session} onPress={() => onUpload(1)}>
      <Columns
        number={snapshot.sessionNumber}
        start={dayjs(podTimeToMs(snapshot.startTime)).format('D MMM YYYY H:m:s')}
        distance={snapshot.distance}
      />
    </Touchable>
    <ActionButton
      noFlex
      childrenContainerStyle={[styles.repeat, styles.upload]}
      onPress={() => onUpload(REPEAT_COUNT)}
    >
      {`Up (${REPEAT_COUNT})`}
    </ActionButton>
  </View>
);

interface SnapshotListProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Shows the sessions that the pod listed last. A tap on one uploads it. */
export const SnapshotList = ({ isOpen, onClose }: SnapshotListProps) => {
  const dispatch = useAppDispatch();
  const snapshots = useAppSelector(({ pod }) => pod.snapshots);
  const isBusy = useIsPodBusy();
  const upload = (sessionNumber: number, times: number) => {
    // Only a single upload shows an alert while the pod is busy. Repeated ones are skipped, like other commands.
    if (isBusy && times === 1) {
      showAlert(
        translate('error.No Sessions found'),
        translate('settingsDebugScreen.Check pod for snapshots first'),
      );
      return;
    }
    onClose();
    dispatch(uploadSession(sessionNumber, times));
  };
  return (
    <Modal visible={isOpen} animationType="fade" onRequestClose={onClose}>
      <SafeAreaScreen testID="snapshotList">
        <ScreenHeader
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
            <EmptyText>{translate('settingsDebugScreen.Check pod for snapshots first')}</EmptyText>
          }
          ListHeaderComponent={Titles}
          renderItem={({ item }) => (
            <SnapshotRow snapshot={item} onUpload={(times) => upload(item.sessionNumber, times)} />
          )}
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
  start: { flex: 1 },
  distance: { width: scaleModerate(56), marginRight: scaleModerate(12), textAlign: 'right' },
  repeat: { width: scaleModerate(72), height: scaleModerate(40) },
  upload: { borderRadius: 4, backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
