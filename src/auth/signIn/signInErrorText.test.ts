import { signInErrorText } from './signInErrorText';

it.each([
  [null, "Something doesn't look right."],
  ['server.error.access.denied', 'Too many failed login attempts, try again later.'],
  ['server.error.wrong.signin.type@Use the link@7', 'Use the link'],
  ['server.error.wrong.signin.type', 'server.error.wrong.signin.type'],
  ['Wrong email or password', 'Wrong email or password'],
])('%s', (message, text) => {
  expect(signInErrorText(message)).toBe(text);
});
