import { act, fireEvent, screen } from '@testing-library/react-native';
import {
  advanceTime,
  chooseCountry,
  open,
  press,
  startSignInTest,
  type,
} from '@/auth/signIn/signInTestSetup';
import { AUTH_USER, SEND_MAGIC_SIGNIN_LINK } from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { answerDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../local-server/data/accounts';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';

let app: Awaited<ReturnType<typeof startSignInTest>>;

beforeEach(async () => {
  app = await startSignInTest();
});

afterEach(() => app.end());

const connectGoogle = async (person: string) => {
  await press('CONTINUE WITH GOOGLE');
  answerDialog(person);
  await advanceTime(1000);
};

const MARA = 'Mara Lindqvist (mara@runvik.example)';
const NOA = 'Noa Ferreira (noa@runvik.example)';

it('a wrong password shows an error, and the right one opens the app with one request', async () => {
  await open('passwordScreen', { isRegister: false });
  type('teamSignInEmailBox', player.email);
  type('teamSignInPasswordBox', 'tennis');
  await press('SIGN IN');
  expect(screen.getByTestId('passwordScreenErrorText')).toHaveTextContent('Wrong email or password');
  expect(router.currentScene()).toBe('passwordScreen');

  type('teamSignInPasswordBox', player.password);
  fireEvent(screen.getByTestId('teamSignInPasswordBox'), 'submitEditing');
  await press('SIGN IN');
  expect(router.currentScene()).toBe('homeScreen');
  expect(app.server.requestsTo(AUTH_USER)).toHaveLength(2);
});

it('a user whose link could not be sent stays on the screen, and can ask for it again', async () => {
  await open('loginScreen');
  app.server.answerNext(SEND_MAGIC_SIGNIN_LINK, 503);
  fireEvent.changeText(screen.getByPlaceholderText('Enter your email here'), ` ${player.email} `);
  await press('SEND SIGN-IN LINK');
  screen.getByText("Something doesn't look right.");
  expect(router.currentScene()).toBe('loginScreen');

  const { origin } = app.server;
  setApiBaseUrl(UNREACHABLE_SERVER);
  await press('SEND SIGN-IN LINK');
  screen.getByText("Looks like you've no Internet connection");
  setApiBaseUrl(`${origin}/api`);

  await press('SEND SIGN-IN LINK');
  expect(router.currentScene()).toBe('registrationCheckEmailScreen');
  expect(app.server.state.mails).toMatchObject([{ to: player.email }]);
});

it('a sign-in with an external service opens the app only if the new session works', async () => {
  await open('loginScreen');
  app.server.answerNext(AUTH_USER, 200, 403);
  await connectGoogle(MARA);
  expect(screen.getByText('Social Login failed')).toBeTruthy();
  expect(router.currentScene()).toBe('loginScreen');
  expect(app.store.getState().userData.userId).toBeNull();

  // Undoing the sign-in has set the address back to that of the build's own server.
  setApiBaseUrl(`${app.server.origin}/api`);
  await connectGoogle(MARA);
  expect(router.currentScene()).toBe('homeScreen');
});

it('a coach who may not use the app is told so, and not that they need to sign up', async () => {
  await open('loginScreen');
  app.server.editAnswers(AUTH_USER, () => ({ message: 'server.error.login.coach.not.allowed' }));
  await connectGoogle(MARA);
  screen.getByText(/using a coach account/);
});

it('sign-in screens share the address that was typed, but neither errors nor a password', async () => {
  await open('loginScreen');
  fireEvent.changeText(screen.getByPlaceholderText('Enter your email here'), 'mara@');
  await press('SIGN IN WITH PASSWORD');
  expect(screen.getByTestId('teamSignInEmailBox').props.value).toBe('mara@');

  fireEvent(screen.getByTestId('teamSignInEmailBox'), 'blur');
  type('teamSignInEmailBox', 'mara@runvik');
  fireEvent(screen.getByTestId('teamSignInEmailBox'), 'blur');
  type('teamSignInPasswordBox', 'a guess');
  const wrongAddress = 'Oops! Invalid email format. Please try again.';
  expect(screen.getByText(wrongAddress)).toBeTruthy();

  await press('Sign up here');
  expect(screen.getByTestId('registerEmailInput').props.value).toBe('mara@runvik');
  expect(screen.queryByText(wrongAddress)).toBeNull();

  await open('passwordScreen', { isRegister: true });
  expect(screen.getByTestId('teamSignInEmailBox').props.value).toBe('mara@runvik');
  expect(screen.getByTestId('teamSignInPasswordBox').props.value).toBe('');
});

it('a new user can set a password instead of using the mailed link, and keeps name and country', async () => {
  await open('registrationInitialScreen');
  type('registerEmailInput', 'eva@runvik.example');
  type('registerFirstNameInput', 'Eva ');
  type('registerLastNameInput', 'van der Dyk');
  await press('CONTINUE');

  const finish = screen.getByTestId('registerModalContinueButton');
  fireEvent.press(screen.getByRole('checkbox'));
  expect(finish).toBeDisabled();
  chooseCountry('NL');
  fireEvent.press(screen.getByRole('checkbox'));
  expect(finish).toBeDisabled();
  expect(screen.getByText('Must accept the Terms & Conditions')).toBeTruthy();
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(finish);
  await advanceTime();
  expect(router.currentScene()).toBe('registrationCheckEmailScreen');

  act(() => {
    router.pop();
  });
  expect(screen.queryByTestId('registerModalContinueButton')).toBeNull();
  expect(screen.getByTestId('registerLastNameInput').props.value).toBe('van der Dyk');
  await open('registrationCheckEmailScreen');

  await press('Create a password here');
  expect(screen.getByTestId('teamSignInEmailBox').props.value).toBe('eva@runvik.example');
  type('teamSignInPasswordBox', 'secret');
  await press('REGISTER');
  expect(router.currentScene()).toBe('homeScreen');
  expect(app.server.state.accountOfEmail('eva@runvik.example')).toMatchObject({
    firstName: 'Eva',
    lastName: 'van der Dyk',
    country: 'NL',
    password: 'secret',
  });
});

it('a new user with an external service must type their name and have an unused address', async () => {
  await open('registrationInitialScreen');
  await press('CONTINUE WITH GOOGLE');
  expect(screen.getByText('Please enter first and last name')).toBeTruthy();

  type('registerFirstNameInput', 'Noa');
  type('registerLastNameInput', 'Ferreira');
  await connectGoogle(MARA);
  expect(screen.getByText('Email is already in use')).toBeTruthy();

  await connectGoogle(NOA);
  fireEvent.press(screen.getByRole('checkbox'));
  chooseCountry('PT');
  fireEvent.press(screen.getByTestId('registerModalContinueButton'));
  await advanceTime(1000);
  expect(router.currentScene()).toBe('homeScreen');
  expect(app.server.state.accountOfEmail('noa@runvik.example')).toMatchObject({
    firstName: 'Noa',
    country: 'PT',
  });
});
