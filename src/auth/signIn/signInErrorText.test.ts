import { signInErrorText } from './signInErrorText';

const UNKNOWN = "Something doesn't look right.";

it.each([
  [null, UNKNOWN],
  ['no.connection', "Looks like you've no Internet connection"],
  ['server.error.access.denied', 'Too many failed login attempts, try again later.'],
  ['server.error.wrong.signin.type@Use the link@7', 'Use the link'],
  ['Wrong email or password', 'Wrong email or password'],
  ['email.in.use', 'Email is already in use'],
  // Texts that only a developer understands are replaced.
  ['server.error.wrong.signin.type', UNKNOWN],
  ['server.error.made.up', UNKNOWN],
  ['java.lang.NullPointerException at Login.java:12', UNKNOWN],
  ['<html><body>Bad gateway</body></html>', UNKNOWN],
])('for the reason %s, the user reads: %s', (reason, text) => {
  expect(signInErrorText(reason)).toBe(text);
});
