export { default } from '../../../ui-components/src/text/FieldErrorText';
