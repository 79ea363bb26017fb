import pitchRun from '@/common/img/pitchRun.webp';
import { renderModImage } from '@/common/styles/halvornOne/sportVisuals';
import type { ActiveUserRecord } from '@/core/user/ActiveUserRecord';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';

/** The contents of a welcome card and of one about sharing sessions. A card without a title is not shown. */
export interface WelcomeCardData {
  welcomeTitle?: string;
  welcomeDescription?: string;
  welcomeImage?: number;
  welcomeTag?: string;
  shareTitle?: string;
  shareDescription?: string;
  shareImage?: number;
}

const fullName = (...names: readonly (string | undefined)[]) => names.filter(Boolean).join(' ');

const teamText = (isNew: boolean, { teamInfo }: Pick<ActiveUserRecord, 'teamInfo'>) => {
  const team = teamInfo?.teamName;
  const coach = fullName(teamInfo?.coachFirstName, teamInfo?.coachLastName);
  if (!team || (isNew && !coach)) {
    return undefined;
  }
  return isNew
    ? translate("homeScreen.Part of the team! You've been invited by {{0}} to join {{1}}!", [coach, team])
    : translate('homeScreen.Upload your new sessions to {{0}} to get your team going!', [team]);
};

/** The welcome cards for an account. Players outside managed teams get one only while they are new. */
export const welcomeCardData = (
  isNew: boolean,
  user: Pick<ActiveUserRecord, 'userType' | 'teamInfo'>,
  sportId: number | undefined,
): WelcomeCardData | null => {
  const welcomeTitle = translate('common.Welcome to Halvorn One');
  if (!isStrvSubAccount(user.userType)) {
    return isNew ? { welcomeTitle, welcomeImage: pitchRun } : null;
  }
  return {
    welcomeTitle,
    welcomeDescription: teamText(isNew, user),
    welcomeImage: renderModImage(sportId),
    shareTitle: translate('homeScreen.Share your sessions with your coach'),
    shareDescription: translate(
      'homeScreen.Once your device is connected, your data will automatically be sent to your coach everytime you sync your sessions',
    ),
    shareImage: pitchRun,
  };
};
