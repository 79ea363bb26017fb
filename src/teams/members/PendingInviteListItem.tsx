import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import Analytics from '@/core/analytics/Analytics';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { deleteTeamInvite, resendTeamInvite } from '@/teams/invitations/invitePlayers';
import { getTeams } from '@/teams/loadTeams';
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
  const [isSaving, setIsSaving] = useState(false);

  const showError = (message?: string) => {
    // The invite may have been answered or removed since the list was loaded.
    dispatch(getTeams());
    showSaveFailure(message);
  };

  /** Hides the options while the change is saved, because a second tap would send a second e-mail. */
  const save = async (change: AppThunk<Promise<boolean>>) => {
    setIsSaving(true);
    const isSaved = await dispatch(change);
    setIsSaving(false);
    return isSaved;
  };

  const resend = async () => {
    const failure = translate(
      'pendingInviteListItem.We got no confirmation that the invite was sent Please try again',
    );
    if (await save(saveOrShowError(resendTeamInvite(teamId, runvikTeamUserId), () => showError(failure)))) {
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
        onPress: () => save(saveOrShowError(deleteTeamInvite(teamId, runvikTeamUserId), showError)),
      },
    ]);
  };

  return (
    <PlayerRow name={inviteEmail}>
      {isSaving ? (
        <BusyIndicator iconStyle={styles.busy} />
      ) : (
        <MoreOptionsButton style={styles.more} onPress={showOptions} what={inviteEmail} />
      )}
    </PlayerRow>
  );
};

const styles = StyleSheet.create({
  more: { marginRight: scaleModerate(-4) },
  busy: { width: scaleModerate(24), height: scaleModerate(24) },
});
