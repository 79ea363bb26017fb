import type { RootState } from '@/app/rootReducer';
import { useAppSelector } from '@/core/store/hooks';
import type { FieldName, FormName, Forms, FormValues } from './Forms';
import { emptyForm, type FormsState } from './formSlice';
import { isSameValue } from './isSameValue';
import { trimUnlessPassword } from './Validator';

export const recordOf = (forms: FormsState, name: FormName) => forms[name] ?? emptyForm;

export const isEdited = ({ values, initial }: typeof emptyForm) =>
  Object.keys(values).some((field) => !isSameValue(values[field], initial[field]));

/** The values as typed. The cast is safe, since only the typed actions of `formActions.ts` write them. */
export const formValues = <Name extends FormName>({ form }: Pick<RootState, 'form'>, name: Name) =>
  recordOf(form, name).values as FormValues<Name>;

/** The values to submit, without spaces around them. */
export const submittedValues = <Name extends FormName>(state: Pick<RootState, 'form'>, name: Name) =>
  Object.fromEntries(
    Object.entries(formValues(state, name)).map(([field, value]) => [
      field,
      trimUnlessPassword(field, value),
    ]),
  ) as FormValues<Name>;

/** Re-renders the caller whenever any field changes. */
export const useFormValues = <Name extends FormName>(name: Name) =>
  useAppSelector((state) => formValues(state, name));

/** Re-renders the caller only when this field changes. */
export const useFormValue = <Name extends FormName, Field extends FieldName<Name>>(
  name: Name,
  field: Field,
): Forms[Name][Field] | undefined => useAppSelector((state) => formValues(state, name)[field]);
