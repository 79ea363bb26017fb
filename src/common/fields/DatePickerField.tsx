import { useId } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { formatDate, parseDate, showDate } from '@/common/forms/dateText';
import { useIsSubmitting } from '@/common/forms/Field';
import type { FieldProps } from '@/common/forms/FieldProps';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import type { DateTimeMode } from '@/platform/controls/DateTimeMode';
import { fieldErrorProps } from '@/platform/controls/screenReader';
import { DateChoice } from './DateChoice';
import FieldCaption, { type ErrorCaptionProps, errorCaption } from './FieldCaption';
import FieldErrorView from './FieldErrorView';
import { Tick } from './TextInputCore';

interface DatePickerFieldProps extends FieldProps<string>, ErrorCaptionProps {
  heading?: string;
  headingStyle?: StyleProp<TextStyle>;
  mode?: DateTimeMode;
  /** The format of the date in the form's values, such as "Do MMMM YYYY". */
  dateFormat?: string;
  /** A date, or a text in `dateFormat`; the same goes for `maxDate`. */
  minDate?: string | Date;
  maxDate?: string | Date;
  placeholder?: string;
  hasCheck?: boolean;
  /** Set this if the field is the only one on its page. It adds a box that shows where to tap. */
  center?: boolean;
  /** Called when the picker closes: on iOS always, elsewhere only if nothing was chosen. */
  onClose?: () => void;
  focusForAnalytics?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  dateTextStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

const DEFAULT_FORMATS: Record<DateTimeMode, string> = {
  date: 'YYYY-MM-DD',
  datetime: 'YYYY-MM-DD HH:mm',
  time: 'HH:mm',
};

/** A form field for a date or time in the phone's own time zone. */
const DatePickerField = ({
  input,
  meta,
  heading = '',
  headingStyle,
  mode = 'date',
  dateFormat = DEFAULT_FORMATS[mode],
  minDate,
  maxDate,
  placeholder = '',
  labelAsError,
  labelAsRequiredError,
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
  const isSubmitting = useIsSubmitting();

  const toDate = (date: string | Date | undefined) =>
    typeof date === 'string' ? parseDate(date, dateFormat) : date;
  const date = toDate(input.value);
  const shownDate = date ? showDate(date, dateFormat) : placeholder;

  const reportClose = () => {
    focusForAnalytics?.();
    onClose?.();
  };

  const mayShowMessage = meta.touched || meta.dirty;
  const error = mayShowMessage ? meta.error : undefined;
  const message = mayShowMessage ? (meta.error ?? meta.warning) : undefined;

  return (
    <View style={containerStyle}>
      <FieldCaption
        isError={error !== undefined}
        style={error ? undefined : headingStyle}
        nativeID={captionId}
      >
        {error
          ? errorCaption(error, heading, { labelAsError, labelAsRequiredError })
          : input.value !== '' && heading}
      </FieldCaption>
      <View style={styles.row} pointerEvents={isSubmitting ? 'none' : 'auto'}>
        <DateChoice
          mode={mode}
          date={date}
          shownDate={shownDate}
          minDate={toDate(minDate)}
          maxDate={toDate(maxDate)}
          onPick={(picked) => input.onChange(formatDate(picked, dateFormat))}
          onClose={reportClose}
          accessibilityLabel={accessibilityLabel}
          wheelLabel={heading}
          fieldErrorProps={fieldErrorProps(error, captionId)}
          style={[styles.control, center && styles.box]}
          testID={testID}
        >
          <BodyText
            style={[date ? styles.date : styles.placeholder, center && styles.centred, date && dateTextStyle]}
          >
            {shownDate}
          </BodyText>
        </DateChoice>
        {hasCheck && meta.valid && (meta.dirty || input.value !== '') && <Tick style={styles.tick} />}
      </View>
      {/* With `labelAsError`, the caption never shows the message, so it is shown here. */}
      {labelAsError ? (
        <FieldErrorView>{message}</FieldErrorView>
      ) : (
        <View style={[styles.underline, message && styles.failing]} />
      )}
    </View>
  );
};

export default DatePickerField;

const LINE_DISTANCE = scaleModerate(15);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The field is as tall as a text field, and the user can tap it anywhere above the underline.
  control: { flex: 1, justifyContent: 'center', minHeight: 38 + LINE_DISTANCE, paddingBottom: LINE_DISTANCE },
  box: { paddingBottom: 0, borderRadius: 3, backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}10` },
  tick: { marginBottom: LINE_DISTANCE },
  date: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  placeholder: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
  centred: { textAlign: 'center' },
  underline: { height: 1, backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}66` },
  failing: { backgroundColor: appColors.SEMANTIC_ALERT_RED_LIGHT },
});
