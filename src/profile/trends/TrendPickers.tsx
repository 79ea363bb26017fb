import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import ModalPicker from '@/common/fields/ModalPicker';
import appTypography from '@/common/styles/appTypography';
import type { SessionTypeFilter } from '@/core/reference/gameFormats';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';

export const DAY_FILTERS = [30, 90, 180, 365] as const;

export const daysText = (days: number) => translate('trendScreen.Last {{0}} Days', [days]);

const Choice = ({ text }: { text: string }) => (
  <View style={styles.choice}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}>{text.toUpperCase()}</BodyText>
    <Icon name="icon24PxChevronDown" size={scaleModerate(18)} />
  </View>
);

/** Lets the user choose how many days the trends cover. */
export const DaysPicker = ({ days, onSelect }: { days: number; onSelect: (days: number) => void }) => {
  /** The value that an iPhone's open picker wheel shows. It takes effect only when the wheel closes. */
  const [wheelValue, setWheelValue] = useState<number | null>(null);
  const close = (chosen: number | null) => {
    setWheelValue(null);
    if (chosen !== null) {
      onSelect(chosen);
    }
  };

  const shown = wheelValue ?? days;
  return (
    <ModalPicker
      viewComponent={<Choice text={daysText(shown)} />}
      selectedValue={shown}
      onValueChange={isIOS() ? setWheelValue : onSelect}
      onPickerClosed={close}
      accessibilityLabel={translate('leaderboardFilterScreen.Timeframe')}
      testID="trendDays"
    >
      {DAY_FILTERS.map((offered) => ({ key: offered, value: offered, label: daysText(offered) }))}
    </ModalPicker>
  );
};

interface TypePickerProps {
  type: SessionTypeFilter;
  /** The text of the closed picker. */
  text: string;
  options: readonly { value: SessionTypeFilter; label: string }[];
  onSelect: (type: SessionTypeFilter) => void;
}

/** Lets the user choose the kind of session. */
export const TypePicker = ({ type, text, options, onSelect }: TypePickerProps) => (
  <ModalPicker
    viewComponent={<Choice text={text} />}
    selectedValue={type}
    onValueChange={onSelect}
    accessibilityLabel={translate('squadSessionSetupScreen.Session Type')}
    testID="trendSessionType"
  >
    {options.map((option) => ({ key: option.value, ...option }))}
  </ModalPicker>
);

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(4) },
});
