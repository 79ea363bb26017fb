export const UserTypes = {
  WILDCARD_USER: -1,
  STRIVON_SOLO: 1,
  STRIVON_TEAMOWN: 2,
  STRIVON_TEAMSUB: 3,
  RUNVIK: 5,
} as const;

export const isStrvSubAccount = (userType: unknown) => userType === UserTypes.STRIVON_TEAMSUB;
