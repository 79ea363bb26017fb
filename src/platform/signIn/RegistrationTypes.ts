/** The external services that users can sign in with, and the app server's number for each. */
export const RegistrationTypes = Object.freeze({ Google: 3, Facebook: 4, Apple: 5 });

export type SignInService = keyof typeof RegistrationTypes;
export type RegistrationType = (typeof RegistrationTypes)[SignInService];
