import { act, fireEvent, screen } from '@testing-library/react-native';
import { COUNTRIES as COUNTRIES_ARRIVED } from '@/auth/signUp/appCountriesSlice';
import {
  AUTH_DEMO_USER,
  AUTH_USER,
  COUNTRIES,
  REGISTER_USER_WITHOUT_DETAILS,
  REQUEST_RESET_PASSWORD,
  SEND_MAGIC_SIGNIN_LINK,
} from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../local-server/data/accounts';
import { advanceTime, chooseCountry, open, press, startSignInTest, type } from './signInTestSetup';

let app: Awaited<ReturnType<typeof startSignInTest>>;

beforeEach(async () => {
  app = await startSignInTest();
});

afterEach(() => app.end());

const userId = () => app.store.getState().userData.userId;

const typeCredentials = (email: string) => {
  type('teamSignInEmailBox', email);
  type('teamSignInPasswordBox', player.password);
};

interface Flow {
  path: string;
  /** What the user does before they tap the button. */
  prepare: () => Promise<unknown>;
  button: string;
  leadsTo: string;
}

const flows: Record<string, Flow> = {
  'a password': {
    path: AUTH_USER,
    prepare: async () => {
      await open('passwordScreen', { isRegister: false });
      typeCredentials(player.email);
    },
    button: 'SIGN IN',
    leadsTo: 'homeScreen',
  },
  'a new account': {
    path: REGISTER_USER_WITHOUT_DETAILS,
    prepare: async () => {
      await open('passwordScreen', { isRegister: true });
      typeCredentials('noa@runvik.example');
    },
    button: 'REGISTER',
    leadsTo: 'homeScreen',
  },
  'the demo': {
    path: AUTH_DEMO_USER,
    prepare: async () => {},
    button: 'DEMO MODE',
    leadsTo: 'homeScreen',
  },
  'a link': {
    path: SEND_MAGIC_SIGNIN_LINK,
    prepare: async () => {
      await open('loginScreen');
      fireEvent.changeText(screen.getByPlaceholderText('Enter your email here'), player.email);
    },
    button: 'SEND SIGN-IN LINK',
    leadsTo: 'registrationCheckEmailScreen',
  },
  'a sign-up': {
    path: SEND_MAGIC_SIGNIN_LINK,
    prepare: async () => {
      await open('registrationInitialScreen');
      type('registerEmailInput', 'noa@runvik.example');
      type('registerFirstNameInput', 'Noa');
      type('registerLastNameInput', 'Ferreira');
      await press('CONTINUE');
      fireEvent.press(screen.getByRole('checkbox'));
      chooseCountry('PT');
    },
    button: 'CONTINUE',
    leadsTo: 'registrationCheckEmailScreen',
  },
  'a forgotten password': {
    path: REQUEST_RESET_PASSWORD,
    prepare: async () => {
      await open('requestPasswordResetScreen');
      type('resetPasswordEmailBox', player.email);
    },
    button: 'RESET PASSWORD',
    leadsTo: 'forgotPasswordScreen',
  },
};

const ERROR_TEXT = /Something doesn't look right|no Internet connection|could not continue/;

/** Whether the app shows an error. If it is in a dialog, this closes the dialog. */
const showsError = () => {
  const dialog = shownDialog();
  if (dialog) {
    answerDialog('OK');
  }
  return ERROR_TEXT.test(dialog?.title ?? '') || screen.queryAllByText(ERROR_TEXT).length > 0;
};

it.each(Object.entries(flows))('%s can be tried again after any failure', async (_name, flow) => {
  await flow.prepare();
  const scene = router.currentScene();

  for (const fault of [500, 'page'] as const) {
    // A request that sets a password is sent twice.
    app.server.answerNext(flow.path, fault, ...(flow.path === REGISTER_USER_WITHOUT_DETAILS ? [fault] : []));
    await press(flow.button);
    expect(router.currentScene()).toBe(scene);
    expect(showsError()).toBe(true);
    expect(userId()).toBeNull();
  }

  // The busy layer can't be closed at once, but after ten seconds the user may cancel.
  app.server.answerNext(flow.path, 'late');
  await press(flow.button);
  await advanceTime(8000);
  expect(screen.queryByTestId('cancelWaiting')).toBeNull();
  await advanceTime(2000);
  fireEvent.press(screen.getByTestId('cancelWaiting'));
  await advanceTime();
  expect(screen.queryByTestId('busyLayer')).toBeNull();
  expect(showsError()).toBe(false);
  await advanceTime(12_000);
  expect(router.currentScene()).toBe(scene);
  expect(userId()).toBeNull();

  if (flow.path !== REGISTER_USER_WITHOUT_DETAILS) {
    await press(flow.button);
    expect(router.currentScene()).toBe(flow.leadsTo);
  }
});

it('the sign-up loads the list of countries again after a failure', async () => {
  act(() => app.store.dispatch(COUNTRIES_ARRIVED([])));
  app.server.answerNext(COUNTRIES, 500, 500, 500, 500);
  await open('registrationInitialScreen');
  type('registerEmailInput', 'noa@runvik.example');
  type('registerFirstNameInput', 'Noa');
  type('registerLastNameInput', 'Ferreira');
  await press('CONTINUE');
  expect(showsError()).toBe(true);

  app.server.answerNormally();
  act(() => router.pop());
  await open('registrationInitialScreen');
  await press('CONTINUE');
  expect(showsError()).toBe(false);
  expect(app.store.getState().appCountries.countries).not.toHaveLength(0);
});
