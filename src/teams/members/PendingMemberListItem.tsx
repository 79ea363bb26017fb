import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { acceptJoinRequest } from '@/teams/invitations/invitePlayers';
import type { JoinRequest } from '@/teams/Team';
import { PlayerRow } from './PlayerRow';

interface PendingMemberListItemProps {
  teamId: number;
  request: JoinRequest;
}

/** A player who has asked to join the team. */
export const PendingMemberListItem = ({ teamId, request }: PendingMemberListItemProps) => {
  const dispatch = useAppDispatch();
  const [isAccepting, setIsAccepting] = useState(false);
  const name = request.email || translate('common.Halvorn One User');
  const showMessage = (text: string) => showAlert(translate('pendingMemberListItem.Accept Request'), text);

  const accept = async () => {
    setIsAccepting(true);
    const isAccepted = await dispatch(
      saveOrShowError(acceptJoinRequest(teamId, request.runvikTeamUserId), () =>
        showMessage(translate('pendingMemberListItem.Error accepting request')),
      ),
    );
    setIsAccepting(false);
    if (isAccepted) {
      showMessage(translate('pendingMemberListItem.Request accepted!'));
    }
  };

  return (
    <PlayerRow name={name}>
      <Touchable
        onPress={accept}
        disabled={isAccepting}
        accessibilityLabel={actionLabel(translate('pendingMemberListItem.Accept'), name)}
      >
        <View style={[styles.pill, isAccepting && styles.busy]}>
          <BodyText style={styles.text}>{translate('pendingMemberListItem.Accept')}</BodyText>
        </View>
      </Touchable>
    </PlayerRow>
  );
};

const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: scaleModerate(16),
    paddingVertical: scaleModerate(8),
    borderRadius: 100,
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  busy: { opacity: 0.5 },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    color: appColors.PRIMARY_HALVORN_BLACK,
  },
});
