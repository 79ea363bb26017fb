import type { SceneLoader } from '@/core/router/SceneLoader';
import { CreateSquadScreen } from '@/teams/screens/CreateSquadScreen';
import { CreateTeamScreen } from '@/teams/screens/CreateTeamScreen';
import {
  DeleteSquadConfirmScreen,
  DeleteTeamConfirmScreen,
  LeaveTeamConfirmScreen,
  RemovePlayerFromTeamScreen,
} from '@/teams/screens/confirmations';
import { EditSquadScreen } from '@/teams/screens/EditSquadScreen';
import { EditTeamScreen } from '@/teams/screens/EditTeamScreen';
import { LiveDataScreen } from '@/teams/screens/LiveDataScreen';
import { LiveDeviceScreen } from '@/teams/screens/LiveDeviceScreen';
import { MovePlayerToSquadScreen } from '@/teams/screens/MovePlayerToSquadScreen';
import { PlayerProfileScreen } from '@/teams/screens/PlayerProfileScreen';
import { ProfileSquadSelectScreen } from '@/teams/screens/ProfileSquadSelectScreen';
import { SessionScreen } from '@/teams/screens/SessionScreen';
import { SquadPlayerSelectionScreen } from '@/teams/screens/SquadPlayerSelectionScreen';
import { SquadSessionDetailsMetricsScreen } from '@/teams/screens/SquadSessionDetailsMetricsScreen';
import { SquadSessionSetupScreen } from '@/teams/screens/SquadSessionSetupScreen';
import {
  CreateSquadSuccessScreen,
  CreateTeamSuccessScreen,
  InvitePlayersToSquadSuccessScreen,
  JoinTeamSuccessScreen,
  TeamSetupCompleteScreen,
} from '@/teams/screens/successScreens';
import { TeamInvitationResponseScreen } from '@/teams/screens/TeamInvitationResponseScreen';
import { TeamPrivacyScreen } from '@/teams/screens/TeamPrivacyScreen';
import { TeamSelectScreen } from '@/teams/screens/TeamSelectScreen';
import { TeamTrendSquadSelectScreen } from '@/teams/screens/TeamTrendSquadSelectScreen';
import { UnsyncedPlayersScreen } from '@/teams/screens/UnsyncedPlayersScreen';

export const teamScenes = {
  playerProfileScreen: () => PlayerProfileScreen,
  createSquadScreen: () => CreateSquadScreen,
  createSquadSuccessScreen: () => CreateSquadSuccessScreen,
  squadPlayerSelectionScreen: () => SquadPlayerSelectionScreen,
  editSquadScreen: () => EditSquadScreen,
  profileSquadSelectScreen: () => ProfileSquadSelectScreen,
  deleteSquadConfirmScreen: () => DeleteSquadConfirmScreen,
  invitePlayersToSquadSuccessScreen: () => InvitePlayersToSquadSuccessScreen,
  createTeamScreen: () => CreateTeamScreen,
  registerCreateTeamScreen: () => CreateTeamScreen,
  createTeamSuccessScreen: () => CreateTeamSuccessScreen,
  registerCreateTeamSuccessScreen: () => CreateTeamSuccessScreen,
  editTeamScreen: () => EditTeamScreen,
  deleteTeamConfirmScreen: () => DeleteTeamConfirmScreen,
  movePlayerToSquadScreen: () => MovePlayerToSquadScreen,
  removePlayerFromTeamScreen: () => RemovePlayerFromTeamScreen,
  teamInviteScreen: () => TeamInvitationResponseScreen,
  joinTeamSuccessScreen: () => JoinTeamSuccessScreen,
  leaveTeamConfirmScreen: () => LeaveTeamConfirmScreen,
  teamSelectScreen: () => TeamSelectScreen,
  teamSetupCompleteScreen: () => TeamSetupCompleteScreen,
  registrationTeamSetupCompleteScreen: () => TeamSetupCompleteScreen,
  teamPrivacyScreen: () => TeamPrivacyScreen,
  squadSessionDetailsMetrics: () => SquadSessionDetailsMetricsScreen,
  unsyncedPlayers: () => UnsyncedPlayersScreen,
  squadSessionSetupScreen: () => SquadSessionSetupScreen,
  teamTrendSquadSelectScreen: () => TeamTrendSquadSelectScreen,
  start_live_session: () => SessionScreen,
  liv_data_screen: () => LiveDataScreen,
  live_devices_screen: () => LiveDeviceScreen,
} satisfies Record<string, SceneLoader>;
