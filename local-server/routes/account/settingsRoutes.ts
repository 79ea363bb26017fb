import {
  CHANGE_EMAIL,
  CHANGE_PASSWORD,
  CREATE_PASSWORD,
  SEND_FEEDBACK,
  SEND_SUPPORT,
  USER_INACTIVE,
} from '@/core/api/endpoints';
import { withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf } from '../RouteModule';
import { EMAIL_IN_USE } from './accountRoutes';

const SUPPORT = 'support@runvik.example';

const MIN_PASSWORD_LENGTH = 6;

/** Where a signed-in user changes how they sign in, writes to support, and deletes their account. */
export const settingsRoutes: RouteModule = (server, state) => {
  // The user's own address counts as taken too.
  server.post(
    route(CHANGE_EMAIL),
    withWriteAccess(state, ({ account, request, reply }) => {
      const email = textOf(request.body, 'newEmail');
      if (!email.includes('@') || state.accountOfEmail(email)) {
        return reply.status(409).type('text/plain').send(EMAIL_IN_USE);
      }
      account.email = email;
      return { changed: true };
    }),
  );

  const passwordChange = (needsOldPassword: boolean) =>
    withWriteAccess(state, ({ account, request: { body }, reply }) => {
      const password = textOf(body, 'newPassword');
      const isOldPasswordRight = !needsOldPassword || textOf(body, 'currentPassword') === account.password;
      const isNewPasswordValid =
        password.trim().length >= MIN_PASSWORD_LENGTH &&
        password === textOf(body, 'newPassword_confirmation');
      if (!isOldPasswordRight || !isNewPasswordValid) {
        return reply.status(400).type('text/plain').send('Wrong password');
      }
      account.password = password;
      return { changed: true };
    });
  server.put(route(CHANGE_PASSWORD), passwordChange(true));
  server.put(route(CREATE_PASSWORD), passwordChange(false));

  const mailToSupport = (subject: string, field: string) =>
    withWriteAccess(state, ({ account, request: { body } }) => {
      state.send({ to: SUPPORT, subject: `${subject} of ${account.email}`, content: textOf(body, field) });
      return { sent: true };
    });
  server.post(route(SEND_FEEDBACK), mailToSupport('Feedback', 'feedback'));
  server.post(route(SEND_SUPPORT), mailToSupport('A question', 'supportText'));

  // The session stays valid after this, because the app still shows a confirmation before it signs out.
  server.put(
    route(USER_INACTIVE),
    withWriteAccess(state, ({ account }) => {
      account.isInactive = true;
      return {};
    }),
  );
};
