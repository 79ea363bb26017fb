import type { RootState } from '@/app/rootReducer';
import type { SceneProps } from '@/core/router/SceneProps';
import { PitchMapTypes } from '@/sessions/details/pitch/PitchMapTypes';

/** The scenes that can't be opened without props, and these props. */
type NeededProps = {
  [Key in keyof SceneProps as undefined extends SceneProps[Key] ? never : Key]: SceneProps[Key];
};

const found = <Value>(value: Value) => {
  if (value === undefined || value === null) throw new Error('The home screen has not loaded everything');
  return value;
};

export const signInProps = {
  magicSigninErrorScreen: { ssoKey: 'used' },
  passwordScreen: { isRegister: false },
};

/** The props with which the coach's cards, lists and buttons would open these scenes. */
export const scenePropsOf = (state: RootState, goBack: () => void): NeededProps => {
  const { latestSession, squadDayCards } = found(state.home.latestSession);
  const { sessionId } = found(latestSession);
  const [squadDay] = found(squadDayCards);
  const [team] = state.teams.teams;
  const squad = found(team?.squads.find(({ isDefaultSquad }) => !isDefaultSquad));
  const [member] = squad.players;
  const { trainingPlan, ...active } = found(state.trainingPlans.activeTrainingPlan);
  const [workout] = Object.values(state.calendar.dayCards).flatMap((day) => day.trainingPlanWorkouts);
  const workoutDetails = found(trainingPlan.workouts.find(({ id }) => id === workout?.vendorWorkoutID));
  const article = { id: state.contentHub.featuredContent[0]?.id };

  const ofTeam = { team: found(team) };
  const ofSquad = { ...ofTeam, squad };
  const ofPlayer = {
    player: {
      playerId: found(member).playerID,
      playerName: found(member).displayName,
      canRemoveFromTeam: true,
      canNotViewUser: false,
    },
  };
  const squadId = found(squadDay).squadId;
  const dayStartTimestamp = found(squadDay).dayStartTime / 1000;
  const ofPlan = { vendorTrainingPlanId: trainingPlan.id, closeSchedulePress: goBack };
  const ofWorkout = {
    workoutInfo: { ...found(workout), workoutDetails, durationMins: 40 },
    hasWarmup: false,
  };
  const ofSport = { modSportId: 1 };

  return {
    ...signInProps,
    benchmarkDetails: { sessionId: found(state.benchmarks.benchmarks?.[0]).sessionId },
    calendarContentHubArticle: article,
    changeSportSuccessScreen: ofSport,
    contentHubArticle: article,
    createSquadScreen: { teamId: found(team).runvikTeamId },
    deleteSquadConfirmScreen: ofSquad,
    deleteTeamConfirmScreen: ofTeam,
    editSquadScreen: { ...ofSquad, canEditTitle: true },
    editTeamScreen: ofTeam,
    invitePlayersToSquadSuccessScreen: squad,
    leaveTeamConfirmScreen: ofTeam,
    movePlayerToSquadScreen: ofPlayer,
    pitchCardExpanded: {
      heading: 'Heatmap',
      items: [{ title: 'Session', content: { type: PitchMapTypes.heatmap }, value: 4, unit: 'km' }],
      isShareable: true,
    },
    plannedSessionSetup: { plannedSession: found(state.calendar.nextPlannedMatch) },
    playerProfileScreen: ofPlayer,
    profileChangeSportSuccessScreen: ofSport,
    removePlayerFromTeamScreen: ofPlayer,
    selectSportScreen: { fromProfileScreen: true },
    sessionDetails: { sessionId },
    sessionSetup: { sessionId, isEditExisting: true, isCalendarFlow: true },
    sessionSetupNextSession: { focusEvents: {}, pitchDetailsResult: null },
    sessionSetupPitchPositioner: { focusEvents: {} },
    sessionsRecoveryExercises: {
      exercises: [{ activity: 'Stretch', duration: '30 sec' }],
      title: 'Recovery',
      subTitle: '10 minutes',
    },
    squadSessionDetails: { squadId, dayStartTimestamp, sessionDetail: 'Training', extraDetail: "75'" },
    squadSessionSetupScreen: {
      squadId,
      dayStartTimestamp,
      isEdit: false,
      initialValues: {
        sessionType: 0,
        opponentName: '',
        ourGoals: '',
        theirGoals: '',
        filterStartTime: '18:00',
        filterEndTime: '19:30',
      },
    },
    teamInviteScreen: { inviteToken: 'withdrawn' },
    teamTrendSquadSelectScreen: { selectedSquadId: squadId, onSquadSelected: goBack },
    trainingPlanExerciseCompletedScreen: ofWorkout,
    trainingPlanListScreen: ofPlan,
    trainingPlanOnboarding: ofPlan,
    trainingPlanOverview: { ...ofPlan, isOnboarding: false },
    trainingPlanOverviewScreen: { ...ofPlan, selectedWeekDays: active.weekDays, isOnboarding: true },
    trainingPlanScheduleScreen: { ...ofPlan, trainingDaysPerWeek: trainingPlan.workoutsPerWeek },
    trainingPlanVideoScreen: { ...ofWorkout, exerciseFromRest: null },
    trainingPlans: ofWorkout,
    unsyncedPlayers: { squadId, unsyncedPlayerDetails: squad.players },
  };
};
