import type { Store } from '@reduxjs/toolkit';
import { useEffectEvent, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/app/rootReducer';
import { useUnsaved } from '@/core/router/unsaved';
import { Form, type SubmitForm } from './Form';
import type { FormName, FormValues } from './Forms';
import { destroy, initialize } from './formActions';
import { formSubmitting } from './formSlice';

interface FormOptions<Name extends FormName> {
  /** They fill what is missing; what the player has edited stays, also when they change or one of them goes. */
  initialValues?: FormValues<Name>;
  /** Forget the form when the last screen that shows it goes. Otherwise it waits for the next one. */
  endsWithScreen?: boolean;
  /** Runs only when every field of the screen passes; a promise keeps `isSubmitting` until it settles. */
  onSubmit?: SubmitForm<Name>;
}

const doNothing = () => undefined;

/** How many mounted screens show each form. */
const screenCounts = new Map<FormName, number>();

const countScreens = (name: FormName, change: number) => {
  const count = (screenCounts.get(name) ?? 0) + change;
  screenCounts.set(name, count);
  return count;
};

const languageOf = (store: Store<RootState>) => store.getState().userData.forceRenderLang;

/**
 * Connects a screen with a named form: `form.submit`, `form.focusField`, and the `form` of each `Field`.
 * It never redraws the screen; `useFormStatus` and `useFormValue` do.
 */
export const useForm = <Name extends FormName>(
  name: Name,
  { initialValues, endsWithScreen = false, onSubmit = doNothing }: FormOptions<Name> = {},
) => {
  const store = useStore<RootState>();
  const [form] = useState(() => new Form(name, store));

  useLayoutEffect(() => form.setOnSubmit(onSubmit));
  useUnsaved(() => form.getStatus().isDirty, !endsWithScreen);

  // A layout effect, as the initial values below: where a scene is drawn anew, the old one's then ends first.
  useLayoutEffect(() => {
    const language = languageOf(store);
    countScreens(name, 1);
    return () => {
      const isLast = countScreens(name, -1) === 0;
      // In another language the screen is only drawn anew, with what was typed.
      if (isLast && languageOf(store) === language) {
        store.dispatch(endsWithScreen ? destroy(name) : formSubmitting({ form: name, isSubmitting: false }));
      }
    };
  }, [store, name, endsWithScreen]);

  const fill = useEffectEvent(() => {
    if (initialValues) store.dispatch(initialize(name, initialValues));
  });
  // As text, since the record is a new one at each drawing.
  const initial = JSON.stringify(initialValues);
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the values change.
  useLayoutEffect(() => fill(), [name, initial]);

  return form;
};

/** Redraws the caller when one of these changes, not at each keystroke. */
export const useFormStatus = <Name extends FormName>(form: Form<Name>) =>
  useSyncExternalStore(form.subscribe, form.getStatus);
