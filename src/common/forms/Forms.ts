/**
 * The values of each named form. A subject adds its own:
 *
 *     declare module '@/common/forms/Forms' {
 *       interface Forms {
 *         feedbackForm: { text: string };
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the subjects
export interface Forms {}

export type FormName = keyof Forms;

export type FieldName<Name extends FormName> = keyof Forms[Name] & string;

/** Any field may still have no value. */
export type FormValues<Name extends FormName> = Readonly<Partial<Forms[Name]>>;
