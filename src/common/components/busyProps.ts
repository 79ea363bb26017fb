import { translate } from '@/i18n/translate';

/** Tells a screen reader that something is loading here. */
export const busyProps = () => ({
  accessible: true,
  role: 'progressbar' as const,
  'aria-busy': true,
  'aria-label': translate('common.Loading'),
});
