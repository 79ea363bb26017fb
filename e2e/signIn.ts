import { player } from '../local-server/data/accounts';
import type { Account } from '../local-server/ServerState';
import type { App } from './openApp';
import { tapText } from './taps';

type Credentials = Pick<Account, 'email' | 'password'>;

/** Opens the sign-in form from the intro and fills it in, without sending it. */
export const fillSignInForm = async (app: Pick<App, 'page'>, { email, password }: Credentials) => {
  await tapText(app, /^get started$/i);
  await tapText(app, /^sign in$/i);
  await tapText(app, /sign in with password/i);
  await app.page.getByTestId('teamSignInEmailBox').fill(email);
  await app.page.getByTestId('teamSignInPasswordBox').fill(password ?? '');
};

/** Signs a player in from the intro, and waits for the home screen. */
export const signIn = async (app: Pick<App, 'page'>, account: Credentials = player) => {
  await fillSignInForm(app, account);
  await app.page.getByTestId('teamSignInPasswordBox').press('Enter');
  await app.page.getByTestId('homeTab').waitFor();
  await app.page.getByTestId('loadingLightbox').waitFor({ state: 'detached' });
};
