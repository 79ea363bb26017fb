import { act, fireEvent, screen } from '@testing-library/react-native';
import { switchToDemo } from '@/auth/demo/demoSwitch';
import { requestResetPassword } from '@/auth/passwordReset/passwordReset';
import { logoutUser } from '@/auth/session/sessionEnd';
import { sendLoginLink } from '@/auth/signIn/magicLink';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { advanceTime, open, press, startSignInTest, type } from '@/auth/signIn/signInTestSetup';
import { SSO_SIGNIN, VALIDATE_RESET_PASSWORD } from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { credentialsOf, player } from '../../../local-server/data/accounts';

let app: Awaited<ReturnType<typeof startSignInTest>>;

beforeEach(async () => {
  app = await startSignInTest();
});

afterEach(() => app.end());

const userId = () => app.store.getState().userData.userId;

const signIn = async () => {
  await act(() => app.store.dispatch(loginNormalUser(credentialsOf(player))));
  act(() => router.reset('nav_tabs'));
  await advanceTime();
};

const lastMail = () => app.server.state.mails.at(-1)?.content ?? '';

/** Asks for a sign-in link, and returns the key in the mailed link. */
const askForLink = async () => {
  fireEvent.changeText(screen.getByPlaceholderText('Enter your email here'), player.email);
  await press('CONTINUE');
  expect(router.currentScene()).toBe('registrationCheckEmailScreen');
  return /sso\/([^/]+)/.exec(lastMail())?.[1] ?? '';
};

const followLink = async (ssoKey: string) => {
  await open('magicSigninErrorScreen', { ssoKey });
  await advanceTime(1000);
};

it('a user who forgot their password sets a new one with the mailed code, and is led to the sign-in', async () => {
  await press('GET STARTED');
  await open('passwordScreen', { isRegister: false });
  await open('requestPasswordResetScreen');
  type('resetPasswordEmailBox', player.email);
  await press('RESET PASSWORD');
  expect(router.currentScene()).toBe('forgotPasswordScreen');

  type('newPassword', 'handball');
  type('confirmPassword', 'football');
  fireEvent(screen.getByTestId('confirmPassword'), 'blur');
  expect(screen.getByText('Passwords must match')).toBeTruthy();

  type('confirmPassword', 'handball');
  type('verificationCode', '000000');
  await press('CONTINUE');
  expect(screen.getByText('Wrong or expired code')).toBeTruthy();

  type('verificationCode', ` ${lastMail()} `);
  expect(screen.queryByText('Wrong or expired code')).toBeNull();
  // The server has saved the new password, but its answer gets lost.
  app.server.answerNext(VALIDATE_RESET_PASSWORD, 'lost', 'page');
  await press('CONTINUE');
  expect(screen.getByText(/no Internet connection/)).toBeTruthy();

  await press('CONTINUE');
  expect(screen.getByText('Password Reset')).toBeTruthy();
  expect(app.server.state.accountOfEmail(player.email)?.password).toBe('handball');

  await press('Login');
  expect(router.currentScene()).toBe('loginScreen');
  act(() => {
    router.pop();
  });
  expect(router.currentScene()).toBe('introScreen');
});

it('a user who was mailed a code is asked for it at once, unless they have typed another address', async () => {
  await app.store.dispatch(requestResetPassword(player.email));
  const forgetPassword = async () => {
    await open('passwordScreen', { isRegister: false });
    fireEvent.press(screen.getByTestId('forgotPassword'));
    await advanceTime();
    return router.currentScene();
  };
  expect(await forgetPassword()).toBe('forgotPasswordScreen');
  type('verificationCode', lastMail());
  type('newPassword', 'handball');
  type('confirmPassword', 'handball');
  await press('CONTINUE');
  expect(app.server.state.accountOfEmail(player.email)?.password).toBe('handball');
  act(() => void router.pop());
  expect(router.currentScene()).toBe('requestPasswordResetScreen');
  expect(await forgetPassword()).toBe('requestPasswordResetScreen');

  await press('RESET PASSWORD');
  expect(await forgetPassword()).toBe('forgotPasswordScreen');
  act(() => void router.pop());
  type('resetPasswordEmailBox', 'noa@runvik.example');
  expect(await forgetPassword()).toBe('requestPasswordResetScreen');
});

it('a user whose link has expired asks for a new one, which signs them in', async () => {
  act(() => router.open('magicSigninErrorScreen', { ssoKey: 'used-up' }));
  expect(screen.queryByText('CONTINUE')).toBeNull();
  await advanceTime(1500);
  expect(screen.getByText('Expired')).toBeTruthy();

  await followLink(await askForLink());

  expect(router.currentScene()).toBe('homeScreen');
  expect(userId()).toBe(player.userId);
});

it('a coach who may not use the app is told so, and not that they need another link', async () => {
  await followLink('used-up');
  const link = await askForLink();
  app.server.editAnswers('user/ssoLogin', () => ({ message: 'server.error.login.coach.not.allowed' }));
  await followLink(link);
  screen.getByText(/using a coach account/);
});

it('a signed-in user who taps their own link twice stays on the screen that was open', async () => {
  await followLink('used-up');
  const key = await askForLink();
  await signIn();
  await open('settingsScreen');
  act(() => router.open('magicSigninErrorScreen', { ssoKey: key }));
  await followLink(key);
  expect(router.currentScene()).toBe('settingsScreen');
  expect(app.server.requestsTo(SSO_SIGNIN({ ssoKey: key }))).toHaveLength(1);
});

it('a link that was opened offline can be tried again, and only opens the app once it is used', async () => {
  await followLink('used-up');
  const key = await askForLink();
  app.server.answerNext(SSO_SIGNIN({ ssoKey: key }), 503);
  await followLink(key);
  expect(screen.getByText("Looks like you've no Internet connection")).toBeTruthy();
  expect(screen.queryByText('CONTINUE')).toBeNull();

  await press('TRY AGAIN');
  expect(router.currentScene()).toBe('homeScreen');

  await open('settingsScreen');
  await followLink(key);
  expect(router.currentScene()).toBe('settingsScreen');

  // After a sign-out the user wants to sign in again, so they learn that the link has expired.
  await act(() => app.store.dispatch(logoutUser()));
  setApiBaseUrl(`${app.server.origin}/api`);
  await followLink(key);
  expect(screen.getByText('Expired')).toBeTruthy();
});

it('a signed-in user stays on their screen when a link fails', async () => {
  await signIn();
  await open('settingsScreen');
  await followLink('used-up');

  expect(shownDialog()?.title).toBe('Expired');
  answerDialog('OK');
  expect(router.currentScene()).toBe('settingsScreen');
  expect(userId()).toBe(player.userId);

  app.server.answerNext(SSO_SIGNIN({ ssoKey: 'unheard' }), 503);
  await followLink('unheard');
  expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  expect(screen.queryByText('Create password manually')).toBeNull();
});

it('a signed-in user stays on their screen when they open a new link of their own', async () => {
  await act(() => app.store.dispatch(sendLoginLink(player.email)));
  await signIn();
  await open('settingsScreen');
  await followLink(/sso\/([^/]+)/.exec(lastMail())?.[1] ?? '');

  expect(router.currentScene()).toBe('settingsScreen');
  expect(userId()).toBe(player.userId);
});

describe('the demo', () => {
  const leaveDemo = async () => {
    await open('tracker');
    // The test waits until the splash screen has closed.
    fireEvent.press(await screen.findByTestId('leaveDemo'));
    await advanceTime(1500);
  };

  it('opens from the intro and returns to it', async () => {
    await press('DEMO MODE');
    expect(router.currentScene()).toBe('homeScreen');

    await leaveDemo();

    expect(router.currentScene()).toBe('introScreen');
    expect(userId()).toBeNull();
  });

  it('gives a player their own account back', async () => {
    await signIn();
    await act(() => app.store.dispatch(switchToDemo()));

    await leaveDemo();

    expect(router.currentScene()).toBe('tracker');
    expect(userId()).toBe(player.userId);
    expect(screen.queryByTestId('leaveDemo')).toBeNull();
  });
});
