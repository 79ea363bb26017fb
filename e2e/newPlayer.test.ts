import { attentionOf } from '../local-server/Attention';
import { player } from '../local-server/data/accounts';
import { OPEN_SCREEN } from '../local-server/data/notificationTypes';
import { TENNIS } from '../local-server/data/sports';
import { profileOf } from '../local-server/Profiles';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { tapId, tapText } from './taps';

const newcomer = {
  ...player,
  userId: 4901,
  playerId: 5901,
  email: 'noa@runvik.example',
  firstName: 'Noa',
  lastName: 'Berg',
  isProfileComplete: false,
  initialDefaultSportSet: false,
};

let app: App;

beforeAll(async () => {
  app = await openApp();
});

afterAll(() => app.close());

it('saves a new profile on the server as its player has entered it', async () => {
  const { page, state } = app;
  const account = state.addAccount({ ...newcomer });
  attentionOf(state).push(account, {
    title: 'Who are you?',
    body: 'Your profile is empty.',
    additionalData: { notificationType: OPEN_SCREEN, screen: 'profileBuildEditScreen' },
    isOpened: false,
  });
  attentionOf(state).showToAllUsers('survey');

  await signIn(app, newcomer);
  await tapId(app, 'setDefaultSportButton');
  // The survey appears only after the success screen.
  await tapId(app, 'sportSuccessScreenContinue');
  await tapText(app, /^not now$/i);
  await page.getByTestId('profileScreenTab').tap();
  await tapId(app, 'profileSportChangeButton');
  await page.getByRole('radio', { name: 'Tennis' }).tap();
  await tapId(app, 'setDefaultSportButton');
  await tapId(app, 'sportSuccessScreenContinue');

  await tapId(app, 'homeTab');
  await tapId(app, 'appNotificationsButton');
  await tapText(app, /^who are you\?$/i);
  await page.getByTestId('profileBuildNameInput').fill('Noa van der Berg');
  await tapId(app, 'carouselRightArrow');
  await page.getByLabel(/date of birth/i).fill('1998-02-28');
  await tapId(app, 'carouselRightArrow');
  await tapId(app, 'profileBuildLbsButton');
  await page.getByTestId('profileBuildWeightInput').fill('150');
  await tapId(app, 'profileBuildKgButton');
  await page.locator('[data-testid=profileBuildWeightInput][value="68"]').waitFor();
  await tapId(app, 'profileBuildLbsButton');
  await tapId(app, 'carouselRightArrow');
  await tapText(app, /^female$/i);
  await tapId(app, 'carouselRightArrow');
  await page.getByText("You're all set!").waitFor();
  // The box for receiving offers must not be ticked in advance.
  await page.getByRole('checkbox', { checked: false }).filter({ visible: true }).waitFor();
  await tapId(app, 'profileBuildCompleteButton');
  await tapId(app, 'profileSuccessContinueButton');

  expect(profileOf(state, account)).toMatchObject({
    displayName: 'Noa van der Berg',
    bornAt: Date.UTC(1998, 1, 28),
    weightType: '2',
    weight: expect.closeTo(68, 0),
    genderID: 2,
    sportID: TENNIS,
  });
  expect(app.faults).toEqual([]);
});
