import { isIOS } from '@/platform/device/os';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import { RegistrationTypes, type SignInService } from './RegistrationTypes';
import type { SignInKits, SignInOutcome, SignInSettings } from './SocialAccount';

/** People whom the local server knows, or would let sign up. */
const PEOPLE = [
  { name: 'Mara Lindqvist', email: 'mara@runvik.example' },
  { name: 'Noa Ferreira', email: 'noa@runvik.example' },
];

const accountOf = (service: SignInService, { name, email }: (typeof PEOPLE)[number]): SignInOutcome => ({
  name,
  // As after the first sign-in with Apple, which tells it once.
  email: service === 'Apple' ? null : email,
  token: `${service}:${email}`,
  registrationType: RegistrationTypes[service],
});

/** Stands in for a service's own pages, with everything that can come of them. */
const chooser = (service: SignInService) => () =>
  new Promise<SignInOutcome>((resolve) => {
    const option = (text: string, outcome: SignInOutcome) => ({ text, onPress: () => resolve(outcome) });
    optionSheet({
      title: `Sign in with ${service}`,
      options: [
        ...PEOPLE.map((person) => option(`${person.name} (${person.email})`, accountOf(service, person))),
        option('A token that the server refuses', {
          ...PEOPLE[0],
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

export const createSignInKits = ({ hasFacebook, googleWebClientId }: SignInSettings): SignInKits => ({
  ...(isIOS() ? { Apple: chooser('Apple') } : hasFacebook && { Facebook: chooser('Facebook') }),
  ...(googleWebClientId && { Google: chooser('Google') }),
});
