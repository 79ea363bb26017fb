import type { Store } from '@reduxjs/toolkit';
import { useEffectEvent, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/app/rootReducer';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { Form, type SubmitForm } from './Form';
import type { FormName, FormValues } from './Forms';
import { destroy, initialize } from './formActions';
import { formSubmitting } from './formSlice';

interface FormOptions<Name extends FormName> {
  /** The values for fields that the user has not edited. If these values change, edited fields keep theirs. */
  initialValues?: FormValues<Name>;
  /** Deletes the form's values when the last screen that shows it closes. Otherwise the next screen gets them. */
  destroyOnUnmount?: boolean;
  /**
   * Called only if all fields of the screen are valid. `isSubmitting` stays true until a returned promise settles.
   */
  onSubmit?: SubmitForm<Name>;
}

const doNothing = () => undefined;

/** The number of mounted screens that show each form. */
const screenCounts = new Map<FormName, number>();

const countScreens = (name: FormName, change: number) => {
  const count = (screenCounts.get(name) ?? 0) + change;
  screenCounts.set(name, count);
  return count;
};

const languageOf = (store: Store<RootState>) => store.getState().userData.forceRenderLang;

/** When the last screen that shows a form closes, deletes the form's values, or keeps them for the next screen. */
const useCleanup = (name: FormName, store: Store<RootState>, destroyOnUnmount: boolean) =>
  // This must be a layout effect, like the one that sets the initial values. When a new copy of a screen replaces
  // the old one, the old one's cleanup then runs first, and can't delete the values that the new one sets.
  useLayoutEffect(() => {
    const language = languageOf(store);
    countScreens(name, 1);
    return () => {
      const isLast = countScreens(name, -1) === 0;
      // A change of language mounts the screen again, which must not delete what the user has typed.
      const isMountedAgain = languageOf(store) !== language;
      if (!isLast || isMountedAgain) return;
      store.dispatch(destroyOnUnmount ? destroy(name) : formSubmitting({ form: name, isSubmitting: false }));
    };
  }, [store, name, destroyOnUnmount]);

/**
 * Connects a screen with a named form: `form.submit`, `form.focusField`, and the `form` of each `Field`. It never
 * re-renders the screen, unlike `useFormStatus` and `useFormValue`.
 */
export const useForm = <Name extends FormName>(
  name: Name,
  { initialValues, destroyOnUnmount = false, onSubmit = doNothing }: FormOptions<Name> = {},
) => {
  const store = useStore<RootState>();
  const [form] = useState(() => new Form(name, store));

  useLayoutEffect(() => form.setOnSubmit(onSubmit));
  const outlivesScreen = !destroyOnUnmount;
  useUnsavedChanges(() => form.getStatus().isDirty, outlivesScreen);

  useCleanup(name, store, destroyOnUnmount);

  const applyInitialValues = useEffectEvent(() => {
    if (initialValues) store.dispatch(initialize(name, initialValues));
  });
  // Compared as text, since each render passes a new object.
  const initial = JSON.stringify(initialValues);
  // biome-ignore lint/correctness/useExhaustiveDependencies: must run again when the values change.
  useLayoutEffect(() => applyInitialValues(), [name, initial]);

  return form;
};

/** Re-renders the caller when the form's status changes, but not at each keystroke. */
export const useFormStatus = <Name extends FormName>(form: Form<Name>) =>
  useSyncExternalStore(form.subscribe, form.getStatus);
