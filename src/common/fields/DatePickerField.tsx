import { useId, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HalvornButton, scaleModerate, Touchable } from 'ui-components';
import { WheelSheet } from 'ui-components/pickers/WheelSheet';
import BodyText from '@/common/components/BodyText';
import { formatDate, parseDate, showDate } from '@/common/forms/dateText';
import { useIsSubmitting } from '@/common/forms/Field';
import type { FieldProps } from '@/common/forms/FieldProps';
import { requiredMessage } from '@/common/forms/validators';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { choiceName } from '@/platform/controls/choiceName';
import { DateTimeControl } from '@/platform/controls/DateTimeControl';
import type { DateTimeMode } from '@/platform/controls/DateTimeMode';
import { invalidProps } from '@/platform/controls/fieldError';
import { isIOS } from '@/platform/device/os';
import FieldCaption from './FieldCaption';
import FieldErrorView from './FieldErrorView';
import { Tick } from './TextInputCore';

interface DatePickerFieldProps extends FieldProps<string> {
  heading?: string;
  headingStyle?: StyleProp<TextStyle>;
  mode?: DateTimeMode;
  /** How the form holds the date, such as "Do MMMM YYYY". */
  dateFormat?: string;
  /** In the same format, or as dates. */
  minDate?: string | Date;
  maxDate?: string | Date;
  placeholder?: string;
  labelAsError?: boolean;
  /** On a missing value show the heading in red, not the message. */
  labelAsRequiredError?: boolean;
  hasCheck?: boolean;
  /** Stands alone on its page, in a box that shows where to tap. */
  center?: boolean;
  /** The picker was closed; on Android only when it was left without a choice. */
  onClose?: () => void;
  focusForAnalytics?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  dateTextStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

const USUAL_FORMATS: Record<DateTimeMode, string> = {
  date: 'YYYY-MM-DD',
  datetime: 'YYYY-MM-DD HH:mm',
  time: 'HH:mm',
};

const nowWithin = (earliest: Date | undefined, latest: Date | undefined) => {
  const now = new Date();
  if (earliest && now < earliest) return earliest;
  return latest && now > latest ? latest : now;
};

/** The system's picker reads the clocks of long ago differently: what is midnight here may be the day before there. */
const atNoon = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/** Picks a date or time in the phone's own time zone. */
const DatePickerField = ({
  input,
  meta,
  heading = '',
  headingStyle,
  mode = 'date',
  dateFormat = USUAL_FORMATS[mode],
  minDate,
  maxDate,
  placeholder = '',
  labelAsError = false,
  labelAsRequiredError = false,
  hasCheck = false,
  center = false,
  onClose,
  focusForAnalytics,
  containerStyle,
  dateTextStyle,
  accessibilityLabel = heading,
  testID,
}: DatePickerFieldProps) => {
  const captionId = useId();
  const [isOpen, setIsOpen] = useState(false);
  const isSubmitting = useIsSubmitting();
  /** Where the open wheel stands. */
  const [turnedTo, setTurnedTo] = useState<Date>();

  const toDate = (date: string | Date | undefined) =>
    typeof date === 'string' ? parseDate(date, dateFormat) : date;
  const earliest = toDate(minDate);
  const latest = toDate(maxDate);
  const date = toDate(input.value);
  const start = date ?? nowWithin(earliest, latest);
  const opensAt = turnedTo ?? (mode === 'date' ? atNoon(start) : start);

  const pick = (picked: Date) => input.onChange(formatDate(picked, dateFormat));
  const reportClose = () => {
    focusForAnalytics?.();
    onClose?.();
  };
  const close = () => {
    setIsOpen(false);
    setTurnedTo(undefined);
    reportClose();
  };

  const isSeen = meta.touched || meta.dirty;
  const error = isSeen ? meta.error : undefined;
  const message = isSeen ? (meta.error ?? meta.warning) : undefined;

  const shownDate = date ? showDate(date, dateFormat) : placeholder;
  const control = {
    mode,
    date,
    shownDate,
    opensAt,
    minDate: earliest,
    maxDate: latest,
    confirmText: translate('common.Confirm'),
    cancelText: translate('common.Cancel'),
    accessibilityLabel,
    invalidProps: invalidProps(error, captionId),
  };

  const standsForError = labelAsError || (labelAsRequiredError && error === requiredMessage());

  const text = (
    <BodyText
      style={
        date
          ? [styles.date, center && styles.centred, dateTextStyle]
          : [styles.placeholder, center && styles.centred]
      }
    >
      {shownDate}
    </BodyText>
  );

  return (
    <View style={containerStyle}>
      <FieldCaption
        isError={error !== undefined}
        style={error ? undefined : headingStyle}
        nativeID={captionId}
      >
        {error ? (standsForError ? heading : error).toUpperCase() : input.value !== '' && heading}
      </FieldCaption>
      <View style={styles.row} pointerEvents={isSubmitting ? 'none' : 'auto'}>
        {isIOS() ? (
          <Touchable
            style={[styles.control, center && styles.box]}
            onPress={() => setIsOpen(true)}
            accessibilityLabel={choiceName(accessibilityLabel, shownDate)}
            testID={testID}
            {...control.invalidProps}
          >
            {text}
          </Touchable>
        ) : (
          <View style={[styles.control, center && styles.box]}>
            <View aria-hidden>{text}</View>
            <DateTimeControl {...control} onPick={pick} onDismiss={reportClose} isWheel={false} />
          </View>
        )}
        {hasCheck && meta.valid && (meta.dirty || input.value !== '') && <Tick style={styles.tick} />}
      </View>
      {labelAsError ? (
        <FieldErrorView>{message}</FieldErrorView>
      ) : (
        <View style={[styles.underline, message && styles.failing]} />
      )}
      {isIOS() && (
        <WheelSheet
          isOpen={isOpen}
          onClose={close}
          barStyle={styles.bar}
          bar={
            <>
              <HalvornButton textStyle={styles.cancel} onPress={close}>
                {control.cancelText}
              </HalvornButton>
              <HalvornButton
                textStyle={styles.confirm}
                onPress={() => {
                  pick(opensAt);
                  close();
                }}
              >
                {control.confirmText}
              </HalvornButton>
            </>
          }
        >
          <DateTimeControl {...control} onPick={setTurnedTo} isWheel accessibilityLabel={heading} />
        </WheelSheet>
      )}
    </View>
  );
};

export default DatePickerField;

const button = appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2;

const LINE_DISTANCE = scaleModerate(15);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // As high as a text field, and touchable down to the underline.
  control: { flex: 1, justifyContent: 'center', minHeight: 38 + LINE_DISTANCE, paddingBottom: LINE_DISTANCE },
  box: { paddingBottom: 0, borderRadius: 3, backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}10` },
  tick: { marginBottom: LINE_DISTANCE },
  date: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  placeholder: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  centred: { textAlign: 'center' },
  underline: { height: 1, backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}66` },
  failing: { backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
  bar: { justifyContent: 'space-between' },
  cancel: { ...button, color: appColors.GREYS_GREY_3 },
  confirm: { ...button, color: appColors.PRIMARY_HALVORN_ORANGE },
});
