import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { ShareButton } from 'ui-components/buttons/ShareButton';
import type { SquadDayCard } from '@/calendar/DayCards';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { getTeamBySquadId, squadNameOf } from '@/teams/squadsOfTeam';
import { dayStartTimestampOf, showSquadSessionOptions } from './showSquadSessionOptions';
import { squadCardFigures, squadCardHeader, squadCardLine } from './squadCardTexts';

const Figures = ({ card }: { card: SquadDayCard }) => (
  <View style={styles.figures}>
    {squadCardFigures(card).map(({ name, caption, value }) => (
      <View key={name} style={styles.figure}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{caption}</BodyText>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}>{value}</BodyText>
      </View>
    ))}
  </View>
);

/** A squad's figures for a day. The coach can set which part of the day was the session. */
export const SquadCompletedSessionCard = ({ session }: { session: SquadDayCard }) => {
  const dispatch = useAppDispatch();
  const isCoach = useAppSelector(
    ({ userData }) => userData.userId !== null && userData.userId === session.coachId,
  );
  const team = useAppSelector(({ teams }) => getTeamBySquadId(teams.teams, session.squadId));
  const card = useRef<ShareableViewHandle>(null);
  const { squadId, coachSessionFilterId, badgeUrl, teamName } = session;
  const { title, detail } = squadCardHeader(session);

  const share = () => {
    if (ensureOnline()) {
      shareView(card.current, translate('squadCompletedSessionCard.Squad Session Card'));
    }
  };
  // An iPhone lists sharing among the options. Other devices have a button for it, and options only for coaches.
  const isSharedByOption = isIOS();
  const showOptions = () =>
    dispatch(showSquadSessionOptions(session, { isCoach, share: isSharedByOption ? share : undefined }));
  const openDetails = () =>
    router.open('squadSessionDetails', {
      squadId,
      dayStartTimestamp: dayStartTimestampOf(session),
      coachSessionFilterId,
      sessionDetail: title,
      extraDetail: detail,
    });

  return (
    <ShareableView ref={card}>
      <CardContainer
        title={title}
        headerNoOfLines={2}
        cardTitleStyle={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}
        icon={
          <View style={styles.icons}>
            {detail !== '' && (
              <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}>{detail}</BodyText>
            )}
            {!isSharedByOption && <ShareButton onSharePress={share} what={title} />}
            {(isSharedByOption || isCoach) && <MoreOptionsButton onPress={showOptions} what={title} />}
          </View>
        }
        testID="squadCompletedSessionCard"
      >
        <ProfileImage isSquadBadge image={badgeUrl ? { uri: badgeUrl } : null} />
        <BodyText style={styles.name} numberOfLines={1}>
          {teamName}
        </BodyText>
        <BodyText style={styles.name} numberOfLines={1}>
          {squadNameOf(team, session)}
        </BodyText>
        <BodyText style={styles.line}>{squadCardLine(session)}</BodyText>
        <Figures card={session} />
        <MainButton secondary onPress={openDetails}>
          {translate('squadCompletedSessionCard.Squad Session Details')}
        </MainButton>
      </CardContainer>
    </ShareableView>
  );
};

const LINE_COLOR = `${appColors.PRIMARY_HALVORN_WHITE}4C`;

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(12) },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  line: { textAlign: 'center', marginTop: scaleModerate(4) },
  figures: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginVertical: scaleModerate(20),
    paddingVertical: scaleModerate(12),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: LINE_COLOR,
  },
  figure: { alignItems: 'center', gap: scaleModerate(4) },
});
