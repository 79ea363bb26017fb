import { createAction } from '@reduxjs/toolkit';

type Values = Readonly<Record<string, unknown>>;

/*
 * What the reducer listens to. Everyone else uses `actions.ts`, whose types know the fields of each form.
 */

export const formChanged = createAction<{ form: string; field: string; value: unknown }>('form/change');
export const formInitialized = createAction<{ form: string; values: Values; discardsEdits: boolean }>(
  'form/initialize',
);
export const formReset = createAction<{ form: string }>('form/reset');
export const formUntouched = createAction<{ form: string }>('form/untouch');
export const formTouched = createAction<{ form: string; fields: readonly string[] }>('form/touch');
export const formDestroyed = createAction<{ form: string }>('form/destroy');
