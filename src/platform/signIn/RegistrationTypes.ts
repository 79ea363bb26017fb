/** The outside services that vouch for a user, by the numbers that the app server knows them by. */
export const RegistrationTypes = Object.freeze({ Google: 3, Facebook: 4, Apple: 5 });

export type SignInService = keyof typeof RegistrationTypes;
export type RegistrationType = (typeof RegistrationTypes)[SignInService];
