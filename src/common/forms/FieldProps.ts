/** What a control needs to edit one field of a form. */
export interface FieldInput<Value> {
  name: string;
  /** The empty text while the field is unset. */
  value: Value | '';
  onChange(value: Value): void;
  onFocus(): void;
  onBlur(): void;
}

export interface FieldMeta {
  /** The field was left after an edit, or the form was submitted. */
  touched: boolean;
  /** The field has the focus. */
  active: boolean;
  /** The value differs from the initial one. */
  dirty: boolean;
  pristine: boolean;
  valid: boolean;
  /** The first failing validator's message. */
  error?: string;
  warning?: string;
}

export interface FieldProps<Value> {
  input: FieldInput<Value>;
  meta: FieldMeta;
}
