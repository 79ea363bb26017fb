import type { ComponentProps } from 'react';
import type { FieldProps } from '@/common/forms/FieldProps';
import SettingsToggleItem from '@/common/settingsList/SettingsToggleItem';

interface ToggleFieldProps
  extends FieldProps<boolean>,
    Pick<ComponentProps<typeof SettingsToggleItem>, 'containerStyle' | 'headingTextStyle'> {
  headingText: string;
  onText: string;
  offText: string;
}

/** A switch for a yes-or-no entry, with a text that says whether it is on. */
export const ToggleField = ({
  input,
  meta: _meta,
  headingText,
  onText,
  offText,
  ...styles
}: ToggleFieldProps) => (
  <SettingsToggleItem
    {...styles}
    heading={headingText}
    text={input.value ? onText : offText}
    value={input.value === true}
    onValueChange={input.onChange}
  />
);
