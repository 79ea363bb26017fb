import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { askToConfirm } from '@/common/alerts/alertUtil';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import { LoaderLayer } from '@/common/components/LoaderLayer';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { TEAM_INVITE_INFO } from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { markStartLinkAnswered } from '@/core/router/usedLinks';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { PictureHeading } from '@/teams/components/PictureHeading';
import { acceptTeamInvite, needsApproval, rejectTeamInvite } from '@/teams/invitations/answerInvitation';
import { InvitationAnswer, type TeamInviteInfo } from '@/teams/invitations/TeamInviteInfo';
import { getTeams } from '@/teams/loadTeams';
import { isPlayerInTeam } from '@/teams/squadsOfTeam';
import { useFetch } from '@/teams/useFetch';
import { useTeamChange } from '@/teams/useTeamChange';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    teamInviteScreen: { inviteToken: string };
  }
}

interface NoticeProps {
  title: string;
  text?: string;
  /** Given when the notice also shows the invitation's team. */
  invitation?: TeamInviteInfo;
}

/** Explains why the user can't answer the invitation. */
const Notice = ({ title, text, invitation }: NoticeProps) => (
  <View style={styles.page}>
    <View style={styles.middle}>
      <BodyText style={styles.title} isHeading>
        {title}
      </BodyText>
      {text && <BodyText style={styles.text}>{text}</BodyText>}
      {invitation && <PictureHeading pictureUrl={invitation.teamBadgeUrl} name={invitation.teamName} />}
    </View>
    <MainButton primary onPress={router.pop}>
      {translate('teamInvitationResponseScreen.Dismiss')}
    </MainButton>
  </View>
);

const confirmDecline = () =>
  askToConfirm(
    translate('teamInvitationResponseScreen.Decline'),
    translate(
      'teamInvitationResponseScreen.Are you sure you want to decline this team invite? If you wish to join this team later you will need to be invited again',
    ),
  );

/** With `isSaving` and `save`, by which the invitation is answered. */
interface InvitationProps extends ReturnType<typeof useTeamChange> {
  inviteToken: string;
  invitation: TeamInviteInfo;
}

/** Lets the user join the team or decline. */
const InvitationQuestion = ({ inviteToken, invitation, isSaving, save }: InvitationProps) => {
  const { teamName, teamBadgeUrl, squadName, numberOfSquads, isPublicToken } = invitation;

  const join = async () => {
    const failure = translate('teamInvitationResponseScreen.You could not join the team Please try again');
    if (await save(acceptTeamInvite(inviteToken, invitation), { failure })) {
      markStartLinkAnswered(inviteToken);
      Analytics.trackEvent('TeamInvitationResponseScreen', 'Team Invite Accepted');
      router.replace('joinTeamSuccessScreen', { isPendingToJoin: needsApproval(invitation) });
    }
  };
  const decline = async () => {
    // A squad's link is for everybody, so there is nothing to decline on the server.
    if (isPublicToken || ((await confirmDecline()) && (await save(rejectTeamInvite(inviteToken))))) {
      markStartLinkAnswered(inviteToken);
      router.replace('profileScreen');
    }
  };

  return (
    <View style={styles.page}>
      <View style={styles.middle}>
        <BodyText style={styles.title} isHeading>
          {translate('teamInvitationResponseScreen.You’ve been invited to join the team')}
        </BodyText>
        <PictureHeading
          pictureUrl={teamBadgeUrl}
          name={teamName}
          squadName={numberOfSquads > 1 ? squadName?.toUpperCase() : undefined}
        />
      </View>
      <MainButton primary disabled={isSaving} onPress={join}>
        {translate('teamInvitationResponseScreen.Join team')}
      </MainButton>
      <MainButton secondary disabled={isSaving} onPress={decline}>
        {translate('teamInvitationResponseScreen.Decline')}
      </MainButton>
    </View>
  );
};

/** Asks whether the user wants to join, or says why this user can't. */
const Invitation = (props: InvitationProps) => {
  const { invitation } = props;
  const { isDemo, userType } = useAppSelector(({ userData }) => userData);
  const teams = useAppSelector((state) => state.teams.teams);
  // Keeps whether the user was a member when the invitation was opened, because joining changes that.
  const [isMember] = useState(() => isPlayerInTeam(invitation.runvikTeamId, teams));

  if (isDemo) {
    return (
      <Notice
        title={translate("teamInvitationResponseScreen.Looks like you're in demo mode")}
        text={translate(
          'teamInvitationResponseScreen.Log in to your personal Halvorn One account to accept this invite',
        )}
      />
    );
  }
  if (isStrvSubAccount(userType)) {
    return (
      <Notice
        title={translate("teamInvitationResponseScreen.Sorry, you're already part of a team")}
        text={translate(
          'teamInvitationResponseScreen.Looks like you’re already part of a team and therefore can’t join a squad',
        )}
      />
    );
  }
  if (isMember || invitation.userAlreadyUsedPublicToken) {
    return (
      <Notice
        title={translate(
          isMember
            ? 'teamInvitationResponseScreen.You are already a member of this team'
            : 'teamInvitationResponseScreen.Your request to join the team is still pending',
        )}
        invitation={invitation}
      />
    );
  }
  return <InvitationQuestion {...props} />;
};

const ExpiredNotice = () => (
  <Notice
    title={translate('teamInvitationResponseScreen.Sorry! Your team invite has expired')}
    text={translate(
      'teamInvitationResponseScreen.You may have already responded to this invite, or it has been removed by the team owner',
    )}
  />
);

interface TokenProps {
  inviteToken: string;
}

/** Loads the invitation, and the teams that show whether the user is a member already. */
const InvitationLoader = ({ inviteToken }: TokenProps) => {
  const teamsLoad = useLoad(getTeams);
  const invitationLoad = useFetch(TEAM_INVITE_INFO({ inviteToken }), InvitationAnswer);
  const { data: invitation } = invitationLoad;
  // The answer is saved from here, because the question disappears if the invitation expires during the save.
  const { isSaving, save } = useTeamChange();

  const saveOrReload: typeof save = async (...change) => {
    const isSaved = await save(...change);
    if (!isSaved) {
      // The team's owner may have withdrawn the invitation.
      invitationLoad.tryAgain();
    }
    return isSaved;
  };

  // The server sends an empty answer, read as null, for an invitation that was used or withdrawn.
  if (invitationLoad.isGone || invitation === null) {
    return <ExpiredNotice />;
  }
  return (
    <>
      <Loaded load={invitationLoad} hasContent={invitation !== undefined}>
        {() => (
          <Loaded load={teamsLoad}>
            {() =>
              invitation && (
                <Invitation
                  inviteToken={inviteToken}
                  invitation={invitation}
                  isSaving={isSaving}
                  save={saveOrReload}
                />
              )
            }
          </Loaded>
        )}
      </Loaded>
      {isSaving && <LoaderLayer />}
    </>
  );
};

/** False for a link that was cut off. An empty token, or one of dots only, would change the request's path. */
const isValidToken = (inviteToken: string | undefined) => /[^.]/.test(inviteToken ?? '');

/** Lets the user join the team that invited them, or says why they can't. */
export const TeamInvitationResponseScreen = ({ inviteToken }: TokenProps) => (
  <TrackedScreen name="teamInviteScreen">
    <SafeAreaScreen testID="teamInviteScreen">
      <ScreenHeader
        headerText={translate('teamInvitationResponseScreen.Team Invite')}
        isLeftHidden
        rightIcon="icon24PxCross"
        rightIconFunc={router.pop}
      />
      {isValidToken(inviteToken) ? <InvitationLoader inviteToken={inviteToken} /> : <ExpiredNotice />}
    </SafeAreaScreen>
  </TrackedScreen>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: scaleModerate(12), padding: scaleModerate(24) },
  middle: { flex: 1, justifyContent: 'center', gap: scaleModerate(16) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
});
