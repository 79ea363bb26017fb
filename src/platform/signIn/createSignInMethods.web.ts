import { isIOS } from '@/platform/device/os';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import { RegistrationTypes, type SignInService } from './RegistrationTypes';
import type { SignInMethods, SignInOutcome, SignInSettings } from './SocialAccount';

/** Mara has an account on the local server. Noa can sign up. */
const PEOPLE = [
  { name: 'Mara Lindqvist', email: 'mara@runvik.example' },
  { name: 'Noa Ferreira', email: 'noa@runvik.example' },
];

const accountOf = (service: SignInService, { name, email }: (typeof PEOPLE)[number]): SignInOutcome => ({
  name,
  // Apple shares the email address only at the first sign-in. This simulates a later one.
  email: service === 'Apple' ? null : email,
  token: `${service}:${email}`,
  registrationType: RegistrationTypes[service],
});

/** Replaces a service's own pages with a list of all possible outcomes. */
const chooseOutcome = (service: SignInService) => () =>
  new Promise<SignInOutcome>((resolve) => {
    const option = (text: string, outcome: SignInOutcome) => ({ text, onPress: () => resolve(outcome) });
    optionSheet({
      title: `Sign in with ${service}`,
      options: [
        ...PEOPLE.map((person) => option(`${person.name} (${person.email})`, accountOf(service, person))),
        option('A token that the server refuses', {
          name: null,
          email: null,
          token: 'refused',
          registrationType: RegistrationTypes[service],
        }),
        ...(service === 'Apple'
          ? [option('Not authorized', 'unauthorized'), option('Old phone', 'unsupported')]
          : []),
        { ...option('Cancel', 'cancelled'), style: 'cancel' },
      ],
    });
  });

export const createSignInMethods = ({ hasFacebook, googleWebClientId }: SignInSettings): SignInMethods => ({
  ...(isIOS() ? { Apple: chooseOutcome('Apple') } : hasFacebook && { Facebook: chooseOutcome('Facebook') }),
  ...(googleWebClientId && { Google: chooseOutcome('Google') }),
});
