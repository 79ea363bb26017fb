export { default } from 'ui-components/text/FieldErrorText';
