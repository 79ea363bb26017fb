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

/** The values as they are submitted, without outer blanks. */
export const submittedValues = <Name extends FormName>(state: Pick<RootState, 'form'>, name: Name) =>
  Object.fromEntries(
    Object.entries(formValues(state, name)).map(([field, value]) => [
      field,
      trimUnlessPassword(field, value),
    ]),
  ) as FormValues<Name>;

/** Redraws the caller at each change of any field. */
export const useFormValues = <Name extends FormName>(name: Name) =>
  useAppSelector((state) => formValues(state, name));

/** Redraws the caller only when this field changes. */
export const useFormValue = <Name extends FormName, Field extends FieldName<Name>>(
  name: Name,
  field: Field,
): Forms[Name][Field] | undefined => useAppSelector((state) => formValues(state, name)[field]);
