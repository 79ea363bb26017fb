import type { FieldName, FormName, Forms, FormValues } from './Forms';
import {
  formChanged,
  formDestroyed,
  formInitialized,
  formReset,
  formTouched,
  formUntouched,
} from './formSlice';

/** For screens and thunks alike: a form can be changed while no screen shows it. */
export const change = <Name extends FormName, Field extends FieldName<Name>>(
  form: Name,
  field: Field,
  value: Forms[Name][Field] | undefined,
) => formChanged({ form, field, value });

/** Gives a form its initial values. Fields that were edited keep theirs. */
export const initialize = <Name extends FormName>(form: Name, values: FormValues<Name>) =>
  formInitialized({ form, values });

/** Back to the initial values, as if nobody had touched the form. */
export const reset = (form: FormName) => formReset({ form });

/** Forgets which fields were touched, so that no error shows. */
export const untouch = (form: FormName) => formUntouched({ form });

export const touch = <Name extends FormName>(form: Name, fields: readonly FieldName<Name>[]) =>
  formTouched({ form, fields });

/** Forgets the form. */
export const destroy = (form: FormName) => formDestroyed({ form });
