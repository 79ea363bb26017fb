import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Field } from '@/common/forms/Field';
import type { FieldProps } from '@/common/forms/FieldProps';
import { formReducer } from '@/common/forms/formSlice';
import { useForm } from '@/common/forms/useForm';
import type { Validator } from '@/common/forms/Validator';
import { userDataReducer } from '@/core/user/userDataSlice';

declare module '../Forms' {
  interface Forms {
    /** The form for tests of a single control. */
    oneField: { field: string | number };
  }
}

type Control = (field: FieldProps<string | number>) => ReactNode;

interface OneFieldProps {
  initial?: string | number;
  validate?: readonly Validator[];
  control: Control;
}

const OneField = ({ initial, validate, control }: OneFieldProps) => {
  const form = useForm('oneField', { initialValues: { field: initial } });
  return (
    <Field form={form} name="field" validate={validate}>
      {control}
    </Field>
  );
};

const phoneWithoutInsets = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** Shows one control in its own form. Returns a function that reads the form's value. */
export const showField = (control: Control, options: Omit<OneFieldProps, 'control'> = {}) => {
  const store = configureStore({ reducer: { form: formReducer, userData: userDataReducer } });
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={phoneWithoutInsets}>
        <OneField {...options} control={control} />
      </SafeAreaProvider>
    </Provider>,
  );
  return () => store.getState().form.oneField?.values.field;
};
