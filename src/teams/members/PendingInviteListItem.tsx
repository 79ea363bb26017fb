import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import Analytics from '@/core/analytics/Analytics';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { deleteTeamInvite, resendTeamInvite } from '@/teams/invitations/invitePlayers';
import type { PendingInvite } from '@/teams/Team';
import { PlayerRow } from './PlayerRow';

interface PendingInviteListItemProps {
  teamId: number;
  invite: PendingInvite;
}

/** Somebody who has not answered an invitation by e-mail. */
export const PendingInviteListItem = ({ teamId, invite }: PendingInviteListItemProps) => {
  const { inviteEmail, runvikTeamUserId } = invite;
  const dispatch = useAppDispatch();

  const tellUnsent = () =>
    showSaveFailure(translate('pendingInviteListItem.The invite could not be sent Please try again'));

  const resend = async () => {
    if (await dispatch(saveOrTell(resendTeamInvite(teamId, runvikTeamUserId), tellUnsent))) {
      showAlert(
        translate('pendingInviteListItem.Resend invite'),
        translate('pendingInviteListItem.Invite resent successfully'),
      );
    }
  };
  const showOptions = () => {
    Analytics.trackEvent('SquadPlayerListItem', 'More Options Pressed');
    showMoreOptions([
      { text: translate('pendingInviteListItem.Resend invite'), onPress: resend },
      {
        text: translate('pendingInviteListItem.Remove invite'),
        style: 'destructive',
        onPress: () => dispatch(saveOrTell(deleteTeamInvite(teamId, runvikTeamUserId))),
      },
    ]);
  };

  return (
    <PlayerRow name={inviteEmail}>
      <MoreOptionsButton style={styles.more} onPress={showOptions} what={inviteEmail} />
    </PlayerRow>
  );
};

const styles = StyleSheet.create({ more: { marginRight: scaleModerate(-4) } });
