import { createContext, type ReactNode, use, useId, useLayoutEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { FieldProps } from './FieldProps';
import type { Form } from './Form';
import type { FieldName, FormName, Forms } from './Forms';
import { touch } from './formActions';
import { formValues, recordOf } from './formValues';
import { isSameValue } from './isSameValue';
import { firstError, type Validator } from './Validator';

interface FormFieldProps<Name extends FormName, Key extends FieldName<Name>> {
  form: Form<Name>;
  name: Key;
  /** The field shows the message of the first validator that fails. */
  validate?: readonly Validator[];
  /** Called after each change by the user. */
  onEdit?: (value: Forms[Name][Key]) => void;
  /** Renders the control: `{(field) => <BoxInputField {...field} />}`. */
  children: (field: FieldProps<Forms[Name][Key]>) => ReactNode;
}

const noValidators: readonly Validator[] = [];

type SetInput = Form<FormName>['setInput'];

const SetInputContext = createContext<SetInput>(() => undefined);

/** Lets a text field register its input, so that the form can move the focus to it. */
export const useSetInput = () => use(SetInputContext);

const IsSubmittingContext = createContext(false);

/** True while the form around a control is being sent. The control then accepts no changes. */
export const useIsSubmitting = () => use(IsSubmittingContext);

/** One field of a form. A change to another field re-renders it only if that changes this field's error. */
export const Field = <Name extends FormName, Key extends FieldName<Name>>({
  form,
  name,
  validate = noValidators,
  onEdit,
  children,
}: FormFieldProps<Name, Key>) => {
  const id = useId();
  const dispatch = useAppDispatch();
  const [active, setActive] = useState(false);
  /** True once the user has changed the value here, even if it is the initial one again. */
  const [isEdited, setIsEdited] = useState(false);

  const { value, touched, dirty, error, isSubmitting } = useAppSelector((state) => {
    const record = recordOf(state.form, form.name);
    return {
      value: formValues(state, form.name)[name],
      touched: record.touched[name] ?? false,
      dirty: !isSameValue(record.values[name], record.initial[name]),
      error: firstError(validate, name, record.values),
      isSubmitting: record.isSubmitting,
    };
  }, shallowEqual);

  useLayoutEffect(() => form.setField(id, name, validate));
  useLayoutEffect(() => () => form.removeField(id), [form, id]);

  // A picker's heading is not a value.
  const hasInitialValue = !dirty && Boolean(value) && value !== HEADING_KEY;

  const field: FieldProps<Forms[Name][Key]> = {
    input: {
      name,
      value: value ?? '',
      onChange: (next) => {
        if (!form.edit(name, next)) return;
        setIsEdited(true);
        onEdit?.(next);
      },
      onFocus: () => setActive(true),
      onBlur: () => {
        setActive(false);
        // A field that the user leaves without editing it shows no error yet.
        if (isEdited) dispatch(touch(form.name, [name]));
      },
    },
    meta: {
      // The error of an initial value shows at once, since the user did not type it.
      touched: touched || hasInitialValue,
      active,
      dirty,
      pristine: !dirty,
      valid: error === undefined,
      error,
    },
  };

  return (
    <SetInputContext value={form.setInput}>
      <IsSubmittingContext value={isSubmitting}>{children(field)}</IsSubmittingContext>
    </SetInputContext>
  );
};
