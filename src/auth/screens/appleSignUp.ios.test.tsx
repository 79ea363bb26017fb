import { screen } from '@testing-library/react-native';
import { open, pass, press, startSignInStage, type } from '@/auth/signIn/signInTestSetup';
import { router } from '@/core/router/router';
import { answerDialog } from '@/platform/memory/systemDialog';

test('who has an account already makes no second one by Apple, which does not tell their address', async () => {
  const app = await startSignInStage();
  await open('registrationInitialScreen');
  type('registerFirstNameInput', 'Mara');
  type('registerLastNameInput', 'Lindqvist');
  await press('CONTINUE WITH APPLE');
  answerDialog('Mara Lindqvist (mara@runvik.example)');
  await pass(1000);
  screen.getByText('User already exists, try login');
  expect(router.currentScene()).toBe('registrationInitialScreen');
  expect(app.store.getState().userData.userId).toBeNull();
  await app.end();
});
