import type { Account } from '../../local-server/ServerState';
import type { Phone } from './startPhone';

export const signIn = async (phone: Phone, { email, password }: Account) => {
  await phone.tap('GET STARTED');
  await phone.tap('teamSignInButton');
  await phone.type('teamSignInEmailBox', email);
  await phone.type('teamSignInPasswordBox', password ?? '');
  await phone.tap('submitSignInOrRegister');
};

/* `moduleWith` finds a module of the app by a piece of its code. */

export const routerOf = (phone: Phone) =>
  phone.moduleWith<typeof import('@/core/router/router')>('mayOpenFromOutside: (key').router;

export const storeOf = (phone: Phone) =>
  phone.moduleWith<typeof import('@/core/store/appStore')>('The store is built when the app').appStore;
