import { SuccessScreen } from '@/common/screens/SuccessScreen';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { AutoClosingSuccess } from '@/teams/components/AutoClosingSuccess';

interface TeamSetupCompleteScreenProps {
  /** True during the registration, where the pod is set up next. */
  registration?: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    joinTeamSuccessScreen: { isPendingToJoin?: boolean } | undefined;
    invitePlayersToSquadSuccessScreen: { squadName: string };
    teamSetupCompleteScreen: TeamSetupCompleteScreenProps | undefined;
    registrationTeamSetupCompleteScreen: TeamSetupCompleteScreenProps | undefined;
  }
}

const showProfile = () => router.replace('profileScreen');

const continueFrom = (screen: string) => () => {
  Analytics.trackEvent(screen, 'Continue Button Pressed');
  showProfile();
};

export const CreateTeamSuccessScreen = () => (
  <AutoClosingSuccess
    scene="createTeamSuccessScreen"
    title={translate('createTeamSuccessScreen.Team Created')}
    text={translate('common.Your new team is ready to go!')}
    onEnd={showProfile}
  />
);

/** Continues to the screen that adds players to the new squad. */
export const CreateSquadSuccessScreen = () => (
  <AutoClosingSuccess
    scene="createSquadSuccessScreen"
    title={translate('createSquadSuccessScreen.Squad created!')}
    text={translate('createSquadSuccessScreen.Your new squad is ready to go!')}
    onEnd={() => router.replace('squadPlayerSelectionScreen')}
  />
);

export const TeamSetupCompleteScreen = ({ registration = false }: TeamSetupCompleteScreenProps) => (
  <SuccessScreen
    scene={registration ? 'registrationTeamSetupCompleteScreen' : 'teamSetupCompleteScreen'}
    title={translate('teamSetupCompleteScreen.Team setup complete!')}
    text={translate(
      registration
        ? "teamSetupCompleteScreen.Let's set up your Halvorn One Pod"
        : 'common.Your new team is ready to go!',
    )}
    onContinue={showProfile}
    buttonTestID="teamSetupContinueButton"
  />
);

export const JoinTeamSuccessScreen = ({ isPendingToJoin = false }: { isPendingToJoin?: boolean }) => (
  <SuccessScreen
    scene="joinTeamSuccessScreen"
    title={translate(
      isPendingToJoin
        ? 'joinTeamSuccessScreen.Request has been sent'
        : 'joinTeamSuccessScreen.You made the cut!',
    )}
    text={translate(
      isPendingToJoin
        ? "joinTeamSuccessScreen.Request is waiting team owner's approval!"
        : 'joinTeamSuccessScreen.Go check out your teammates',
    )}
    onContinue={continueFrom('JoinTeamSuccessScreen')}
    buttonTestID="joinTeamContinueButton"
  />
);

export const InvitePlayersToSquadSuccessScreen = ({ squadName }: { squadName: string }) => (
  <SuccessScreen
    scene="invitePlayersToSquadSuccessScreen"
    title={translate('invitePlayersToSquadSuccessScreen.Invites sent!')}
    text={translate(
      'invitePlayersToSquadSuccessScreen.Your players will be notified to join {{0}} by email',
      [squadName],
    )}
    onContinue={continueFrom('InvitePlayersToSquadSuccessScreen')}
    buttonTestID="invitesSentContinueButton"
  />
);
