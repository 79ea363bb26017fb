import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { ScheduleProps } from '@/calendar/calendarScene';
import { SQUAD_SELECTED } from '@/calendar/calendarSlice';
import { PERSONAL_SQUAD_ID } from '@/calendar/SessionTypes';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { selectUserName } from '@/core/user/userDataSlice';
import { translate } from '@/i18n/translate';
import { useOwnPosition } from '@/profile/useOwnPosition';
import { SquadSelectList } from '@/teams/SquadSelectList';
import { type SquadEntry, squadEntries } from '@/teams/squadEntries';

const SCENE = 'squadScheduler';

/** The user's own calendar, as an entry in the list of squads. */
const useOwnCalendar = (): SquadEntry => {
  const name = useAppSelector(selectUserName);
  const profile = useAppSelector((state) => state.profile.profileData);
  const position = useOwnPosition();
  const avatar = useAppSelector((state) => state.profile.avatar);
  const age =
    profile?.age === undefined ? undefined : `${profile.age} ${translate('common.years').toUpperCase()}`;
  return {
    squadId: PERSONAL_SQUAD_ID,
    squadName: name,
    teamName: [position, age].filter(Boolean).join(' - '),
    badgeUrl: avatar?.uri,
  };
};

/** Lets the owner of a team choose whose calendar to plan. */
export const SquadScheduleScreen = ({ openedFromScreen }: ScheduleProps) => {
  const dispatch = useAppDispatch();
  const own = useOwnCalendar();
  const teams = useAppSelector((state) => state.teams.teams);
  const [selectedSquadId, setSelectedSquadId] = useState(PERSONAL_SQUAD_ID);
  const squads = [own, ...squadEntries(teams.filter(({ ownedByUser }) => ownedByUser))];

  const openScheduler = () => {
    const { squadId, squadName } = squads.find((squad) => squad.squadId === selectedSquadId) ?? own;
    dispatch(SQUAD_SELECTED({ squadId, squadName }));
    router.open('scheduler', { openedFromScreen });
  };

  return (
    <TitledScreen scene={SCENE} title={translate('squadScheduleScreen.Setup schedule')}>
      <BodyText style={styles.title} numberOfLines={3} isHeading>
        {translate('squadScheduleScreen.Schedule sessions for yourself or for teams')}
      </BodyText>
      <SquadSelectList
        squads={squads}
        selectedSquadId={selectedSquadId}
        onSquadSelected={({ squadId }) => setSelectedSquadId(squadId)}
      />
      <View style={styles.footer}>
        <MainButton primary onPress={openScheduler}>
          {translate('common.Continue')}
        </MainButton>
      </View>
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    marginHorizontal: scaleModerate(24),
    marginBottom: scaleModerate(16),
    textAlign: 'center',
  },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
