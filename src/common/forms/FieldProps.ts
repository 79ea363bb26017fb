/** What a control needs to edit one field of a form. */
export interface FieldInput<Value> {
  name: string;
  /** An empty text while the field has no value. */
  value: Value | '';
  onChange(value: Value): void;
  onFocus(): void;
  onBlur(): void;
}

export interface FieldMeta {
  /** True once the user has edited and left the field, or has submitted the form. */
  touched: boolean;
  /** True while the field has the focus. */
  active: boolean;
  /** True if the value differs from the initial one. */
  dirty: boolean;
  pristine: boolean;
  valid: boolean;
  /** The message of the first validator that fails. */
  error?: string;
  warning?: string;
}

export interface FieldProps<Value> {
  input: FieldInput<Value>;
  meta: FieldMeta;
}
