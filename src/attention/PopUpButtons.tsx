import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import { MainButton } from '@/common/buttons/MainButton';

interface PopUpButtonsProps {
  /** The text of the confirm button. Without a text, there is no such button. */
  confirm?: string;
  onConfirm?: () => void;
  isConfirmDisabled?: boolean;
  dismiss: string;
  onDismiss: () => void;
}

/** The buttons for the user's answer, at the bottom of a pop-up's card. */
export const PopUpButtons = ({
  confirm,
  onConfirm,
  isConfirmDisabled,
  dismiss,
  onDismiss,
}: PopUpButtonsProps) => (
  <View style={styles.footer}>
    {confirm && (
      <MainButton primary disabled={isConfirmDisabled} onPress={onConfirm}>
        {confirm}
      </MainButton>
    )}
    <ActionButton whiteTextOnlyButton buttonStyle={styles.dismiss} onPress={onDismiss}>
      {dismiss.toUpperCase()}
    </ActionButton>
  </View>
);

const styles = StyleSheet.create({
  footer: { paddingHorizontal: scaleModerate(20), paddingTop: scaleModerate(16) },
  dismiss: { height: scaleModerate(52), justifyContent: 'center' },
});
