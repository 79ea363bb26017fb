import { screen } from '@testing-library/react-native';
import { advanceTime, open, press, startSignInTest, type } from '@/auth/signIn/signInTestSetup';
import { router } from '@/core/router/router';
import { answerDialog } from '@/platform/memory/systemDialog';

test('a user who has an account cannot create a second one with Apple, which hides their address', async () => {
  const app = await startSignInTest();
  await open('registrationInitialScreen');
  type('registerFirstNameInput', 'Mara');
  type('registerLastNameInput', 'Lindqvist');
  await press('CONTINUE WITH APPLE');
  answerDialog('Mara Lindqvist (mara@runvik.example)');
  await advanceTime(1000);
  screen.getByText('User already exists, try login');
  expect(router.currentScene()).toBe('registrationInitialScreen');
  expect(app.store.getState().userData.userId).toBeNull();
  await app.end();
});
