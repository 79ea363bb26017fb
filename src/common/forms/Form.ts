import type { RootState } from '@/app/rootReducer';
import { Listeners } from '@/platform/device/Listeners';
import type { FieldName, FormName, Forms, FormValues } from './Forms';
import { change, touch } from './formActions';
import { formSubmitting } from './formSlice';
import { isEdited, recordOf, submittedValues } from './formValues';
import { firstError, type Validator } from './Validator';

interface FormStatus {
  /** True if all fields of this screen are valid. */
  isValid: boolean;
  /** True once the user has edited and left a field of this screen, or has submitted the form. */
  isTouched: boolean;
  isDirty: boolean;
  isSubmitting: boolean;
}

export type SubmitForm<Name extends FormName> = (values: FormValues<Name>) => unknown;

interface FormStore {
  getState(): Pick<RootState, 'form'>;
  dispatch(action: ReturnType<typeof change | typeof touch | typeof formSubmitting>): unknown;
  subscribe(listener: () => void): () => void;
}

interface OwnField<Name extends FormName> {
  name: FieldName<Name>;
  validators: readonly Validator[];
}

interface Focusable {
  focus(): void;
}

const isSameList = (one: readonly unknown[], other: readonly unknown[]) =>
  one.length === other.length && one.every((entry, index) => entry === other[index]);

/**
 * Connects one mounted screen with a named form. Two screens may show the same form at the same time. They share
 * its values, but each has its own fields and validators.
 */
export class Form<Name extends FormName> {
  private readonly fields = new Map<string, OwnField<Name>>();
  private readonly inputs = new Map<string, Focusable>();
  private readonly fieldChanges = new Listeners();
  private status: FormStatus = { isValid: true, isTouched: false, isDirty: false, isSubmitting: false };
  private onSubmit: SubmitForm<Name> = () => undefined;

  constructor(
    readonly name: Name,
    private readonly store: FormStore,
  ) {}

  setOnSubmit(onSubmit: SubmitForm<Name>) {
    this.onSubmit = onSubmit;
  }

  /** `id` distinguishes two fields with the same name. */
  setField(id: string, name: FieldName<Name>, validators: readonly Validator[]) {
    const known = this.fields.get(id);
    if (known?.name === name && isSameList(known.validators, validators)) return;
    this.fields.set(id, { name, validators });
    this.fieldChanges.notify();
  }

  removeField(id: string) {
    this.fields.delete(id);
    this.fieldChanges.notify();
  }

  readonly setInput = (name: string, input: Focusable | null) => {
    if (input) this.inputs.set(name, input);
    else this.inputs.delete(name);
  };

  /** Moves the focus to the text field with this `refField`, or with this name if it has none. */
  readonly focusField = (refField: string) => this.inputs.get(refField)?.focus();

  /** Applies the user's change and returns true. While the form is being sent, does nothing and returns false. */
  readonly edit = <Key extends FieldName<Name>>(field: Key, value: Forms[Name][Key]) => {
    const canEdit = !this.record().isSubmitting;
    if (canEdit) this.store.dispatch(change(this.name, field, value));
    return canEdit;
  };

  /** Resolves to true after `onSubmit`, or to false if a field is invalid or the form is already being sent. */
  readonly submit = async (): Promise<boolean> => {
    if (this.record().isSubmitting) return false;
    this.store.dispatch(
      touch(
        this.name,
        [...this.fields.values()].map(({ name }) => name),
      ),
    );
    if (!this.isValid()) return false;
    this.setSubmitting(true);
    try {
      await this.onSubmit(submittedValues(this.store.getState(), this.name));
      return true;
    } finally {
      this.setSubmitting(false);
    }
  };

  readonly subscribe = (listener: () => void) => {
    const stopListeningToFields = this.fieldChanges.listen(listener);
    const stopListeningToStore = this.store.subscribe(listener);
    return () => {
      stopListeningToFields();
      stopListeningToStore();
    };
  };

  /** Returns the same object until a value in it changes, as `useSyncExternalStore` requires. */
  readonly getStatus = (): FormStatus => {
    const record = this.record();
    const status = {
      isValid: this.isValid(),
      isTouched: [...this.fields.values()].some(({ name }) => record.touched[name]),
      isDirty: isEdited(record),
      isSubmitting: record.isSubmitting,
    };
    if (!isSameList(Object.values(this.status), Object.values(status))) this.status = status;
    return this.status;
  };

  private record() {
    return recordOf(this.store.getState().form, this.name);
  }

  private isValid() {
    const { values } = this.record();
    return [...this.fields.values()].every(
      ({ name, validators }) => firstError(validators, name, values) === undefined,
    );
  }

  private setSubmitting(isSubmitting: boolean) {
    this.store.dispatch(formSubmitting({ form: this.name, isSubmitting }));
  }
}
