import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornButton, Touchable } from 'ui-components';
import { WheelSheet } from 'ui-components/pickers/WheelSheet';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { choiceLabel } from '@/platform/controls/choiceLabel';
import { DateTimeControl } from '@/platform/controls/DateTimeControl';
import type { DateTimeControlProps } from '@/platform/controls/DateTimeMode';
import { isIOS } from '@/platform/device/os';

const nowWithin = (earliest: Date | undefined, latest: Date | undefined) => {
  const now = new Date();
  if (earliest && now < earliest) return earliest;
  return latest && now > latest ? latest : now;
};

/**
 * Noon is safe for old dates, where the system's picker may use another time offset: midnight could become the day
 * before.
 */
const atNoon = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

interface DateWheelProps extends Omit<DateTimeControlProps, 'isWheel' | 'onDismiss'> {
  isOpen: boolean;
  onClose: () => void;
}

/** The iPhone's date wheel in a sheet. A date counts as picked only when the user confirms it. */
const DateWheel = ({ isOpen, onPick, onClose, ...control }: DateWheelProps) => {
  /** The date to which the user has turned the wheel since it opened. */
  const [turnedTo, setTurnedTo] = useState<Date>();
  const wheelDate = turnedTo ?? control.opensAt;

  const close = () => {
    setTurnedTo(undefined);
    onClose();
  };
  const confirm = () => {
    onPick(wheelDate);
    close();
  };

  return (
    <WheelSheet
      isOpen={isOpen}
      onClose={close}
      barStyle={styles.bar}
      bar={
        <>
          <HalvornButton textStyle={styles.cancel} onPress={close}>
            {control.cancelText}
          </HalvornButton>
          <HalvornButton textStyle={styles.confirm} onPress={confirm}>
            {control.confirmText}
          </HalvornButton>
        </>
      }
    >
      <DateTimeControl {...control} opensAt={wheelDate} onPick={setTurnedTo} isWheel />
    </WheelSheet>
  );
};

interface DateChoiceProps
  extends Omit<DateTimeControlProps, 'opensAt' | 'onDismiss' | 'confirmText' | 'cancelText' | 'isWheel'> {
  /** Called when the picker closes: on iOS always, elsewhere only if nothing was chosen. */
  onClose: () => void;
  wheelLabel: string;
  style: StyleProp<ViewStyle>;
  /** The view that the user taps to open the picker. */
  children: ReactNode;
}

/** Lets the user pick a date: on an iPhone with a wheel that slides in, elsewhere with the system's own picker. */
export const DateChoice = ({
  onPick,
  onClose,
  wheelLabel,
  style,
  children,
  testID,
  ...choice
}: DateChoiceProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const firstShown = choice.date ?? nowWithin(choice.minDate, choice.maxDate);
  const control = {
    ...choice,
    onPick,
    opensAt: choice.mode === 'date' ? atNoon(firstShown) : firstShown,
    confirmText: translate('common.Confirm'),
    cancelText: translate('common.Cancel'),
  };

  if (!isIOS()) {
    return (
      <View style={style}>
        <View aria-hidden>{children}</View>
        <DateTimeControl {...control} onDismiss={onClose} isWheel={false} testID={testID} />
      </View>
    );
  }
  const close = () => {
    setIsOpen(false);
    onClose();
  };
  return (
    <>
      <Touchable
        style={style}
        onPress={() => setIsOpen(true)}
        accessibilityLabel={choiceLabel(choice.accessibilityLabel, choice.shownDate)}
        testID={testID}
        {...choice.fieldErrorProps}
      >
        {children}
      </Touchable>
      <DateWheel {...control} isOpen={isOpen} onClose={close} accessibilityLabel={wheelLabel} />
    </>
  );
};

const button = appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2;

const styles = StyleSheet.create({
  bar: { justifyContent: 'space-between' },
  cancel: { ...button, color: appColors.GREYS_GREY_3 },
  confirm: { ...button, color: appColors.PRIMARY_HALVORN_ORANGE },
});
