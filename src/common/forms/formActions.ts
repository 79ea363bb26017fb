import type { FieldName, FormName, Forms, FormValues } from './Forms';
import {
  formChanged,
  formDestroyed,
  formInitialized,
  formReset,
  formTouched,
  formUntouched,
} from './formSlice';

/** Screens and thunks both use this. A form can be changed even while no screen shows it. */
export const change = <Name extends FormName, Field extends FieldName<Name>>(
  form: Name,
  field: Field,
  value: Forms[Name][Field] | undefined,
) => formChanged({ form, field, value });

/** Sets the initial values of a form. Fields that the user has edited keep their values. */
export const initialize = <Name extends FormName>(form: Name, values: FormValues<Name>) =>
  formInitialized({ form, values });

/** Restores the initial values, as if the user had never touched the form. */
export const reset = (form: FormName) => formReset({ form });

/** Marks all fields as untouched, so that no error shows. */
export const untouch = (form: FormName) => formUntouched({ form });

export const touch = <Name extends FormName>(form: Name, fields: readonly FieldName<Name>[]) =>
  formTouched({ form, fields });

/** Removes the form and its values from the store. */
export const destroy = (form: FormName) => formDestroyed({ form });
