import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import type { IconName } from './Icon';

const LABELS: Partial<Record<IconName, TranslationKey>> = {
  icon24PxArrowLeftBack: 'common.Back',
  icon24PxArrowRightForward: 'common.Next',
  icon24PxCheckmark: 'common.Done',
  icon24PxCross: 'teamInvitationResponseScreen.Dismiss',
  icon24PxFilter: 'common.Filter',
  icon24PxGear: 'settingsScreen.Settings',
  'settings-cog': 'settingsScreen.Settings',
  icon24PxHelp: 'settingsScreen.Support',
  icon24PxMoreMenu: 'common.More options',
  icon24PxShare: 'common.share',
  restart: 'trainingPlanCommon.restart',
};

/** The screen reader's label for a button that shows only this icon. */
export const iconButtonLabel = (icon: IconName) => {
  const key = LABELS[icon];
  return key && translate(key);
};
