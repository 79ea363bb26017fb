import { createAction, createReducer } from '@reduxjs/toolkit';
import { isSameValue } from './isSameValue';

type Values = Readonly<Record<string, unknown>>;

/*
 * The reducer's own actions. All other code uses `formActions.ts`, whose types check the fields of each form.
 */

export const formChanged = createAction<{ form: string; field: string; value: unknown }>('form/change');
export const formInitialized = createAction<{ form: string; values: Values }>('form/initialize');
export const formReset = createAction<{ form: string }>('form/reset');
export const formUntouched = createAction<{ form: string }>('form/untouch');
export const formTouched = createAction<{ form: string; fields: readonly string[] }>('form/touch');
export const formSubmitting = createAction<{ form: string; isSubmitting: boolean }>('form/submitting');
export const formDestroyed = createAction<{ form: string }>('form/destroy');

interface FormRecord {
  readonly values: Values;
  readonly initial: Values;
  /** The fields that the user has edited and left, and all that a screen showed when the form was submitted. */
  readonly touched: Readonly<Record<string, true>>;
  /** While this is true, the form accepts no changes: they would look saved, although the old values were sent. */
  readonly isSubmitting: boolean;
}

export type FormsState = Readonly<Record<string, FormRecord>>;

export const emptyForm: FormRecord = { values: {}, initial: {}, touched: {}, isSubmitting: false };

/** Applies new initial values only to the fields that the user has not edited. */
const keepEdits = (record: FormRecord, added: Values): FormRecord => {
  const { values, initial } = record;
  const unedited = Object.entries(added).filter(([field]) => isSameValue(values[field], initial[field]));
  return {
    ...record,
    values: { ...values, ...Object.fromEntries(unedited) },
    initial: { ...initial, ...added },
  };
};

const noForms: FormsState = {};

/** The named forms. They stay in the store after their screens have closed. */
export const formReducer = createReducer(noForms, (builder) =>
  builder
    .addCase(formChanged, (state, { payload: { form, field, value } }) => {
      state[form] ??= { ...emptyForm, values: {} };
      state[form].values[field] = value;
    })
    .addCase(formInitialized, (state, { payload: { form, values } }) => ({
      ...state,
      [form]: keepEdits(state[form] ?? emptyForm, values),
    }))
    .addCase(formReset, (state, { payload: { form } }) => {
      const record = state[form];
      if (record) state[form] = { ...record, values: record.initial, touched: {} };
    })
    .addCase(formUntouched, (state, { payload: { form } }) => {
      const record = state[form];
      if (record) record.touched = {};
    })
    .addCase(formTouched, (state, { payload: { form, fields } }) => {
      state[form] ??= { ...emptyForm, touched: {} };
      for (const field of fields) state[form].touched[field] = true;
    })
    .addCase(formSubmitting, (state, { payload: { form, isSubmitting } }) => {
      const record = state[form];
      if (record) record.isSubmitting = isSubmitting;
    })
    .addCase(formDestroyed, (state, { payload: { form } }) => {
      delete state[form];
    }),
);
