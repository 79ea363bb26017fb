import { View } from 'react-native';
import { HalvornOnePicker, HalvornText } from 'ui-components';
import ModalPicker from '@/common/fields/ModalPicker';
import SetupPicker from '@/common/fields/SetupPicker';
import { Field } from '@/common/forms/Field';
import { useForm } from '@/common/forms/useForm';
import { pickerHeader, required } from '@/common/forms/validators';
import { getPickerItems } from '@/core/reference/pickerItems';
import { Example } from '../Example';
import { report } from '../reports';
import { WithState } from '../WithState';

declare module '../../src/common/forms/Forms' {
  interface Forms {
    kitPickers: { injuries: string | number; position: string | number; country: string | number };
  }
}

const yesOrNo = [
  { key: 'no', value: 0, label: 'No injuries' },
  { key: 'yes', value: 1, label: 'Injured' },
];

const positions = getPickerItems(
  'Position',
  [{ name: 'Goalkeeper' }, { name: 'Defender' }, { name: 'Midfielder' }, { name: 'Striker' }],
  'name',
  'name',
  'name',
);

const countries = [
  { name: 'Ireland', value: 372 },
  { name: 'Italy', value: 380 },
  { name: 'Spain', value: 724 },
];

export const PickerSection = () => {
  const form = useForm('kitPickers');
  return (
    <>
      <Example name="SetupPicker: the numbers 0 and 1">
        <Field form={form} name="injuries">
          {(field) => (
            <SetupPicker
              {...field}
              heading="Injuries"
              textPlaceholder="Any injuries?"
              allowZeroAsValidValue
              onValueChanged={(value) => report('SetupPicker', value)}
            >
              {yesOrNo}
            </SetupPicker>
          )}
        </Field>
      </Example>
      <Example name="SetupPicker: required, with a heading among its items">
        <Field form={form} name="position" validate={[required, pickerHeader]}>
          {(field) => (
            <SetupPicker {...field} heading="Position" textPlaceholder="Your position">
              {positions}
            </SetupPicker>
          )}
        </Field>
      </Example>
      <Example name="HalvornOnePicker: in a form, alone, disabled">
        <View>
          <Field form={form} name="country" validate={[required]}>
            {(field) => <HalvornOnePicker {...field} list={countries} placeholder="Choose your country" />}
          </Field>
          <HalvornOnePicker
            list={countries}
            placeholder="Country"
            defaultSelectedValue={380}
            onValueChange={(value) => report('HalvornOnePicker', value)}
          />
          <HalvornOnePicker list={countries} placeholder="Country" defaultSelectedValue={724} isDisabled />
          <HalvornOnePicker
            list={countries}
            placeholder="With a warning"
            warningMessage="This country has no leaderboards yet"
            explicitlyShowWarning
          />
        </View>
      </Example>
      <Example name="ModalPicker: opens from any view">
        <WithState name="ModalPicker" initialValue="Striker">
          {(value, change) => (
            <ModalPicker
              viewComponent={<HalvornText>{`Playing as: ${value}`}</HalvornText>}
              selectedValue={value}
              onValueChange={change}
              accessibilityLabel="Playing as"
            >
              {['Defender', 'Striker'].map((name) => ({ key: name, value: name, label: name }))}
            </ModalPicker>
          )}
        </WithState>
      </Example>
    </>
  );
};
