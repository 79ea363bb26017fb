import { attentionOf } from '../local-server/Attention';
import { player } from '../local-server/data/accounts';
import { TENNIS } from '../local-server/data/sports';
import { profileOf } from '../local-server/Profiles';
import { openApp } from './openApp';
import { BETWEEN_TAPS_MS, signIn, tapText } from './signIn';

const newcomer = {
  ...player,
  userId: 4901,
  playerId: 5901,
  email: 'noa@runvik.example',
  firstName: 'Noa',
  lastName: 'Berg',
  isProfileComplete: false,
};

let app: Awaited<ReturnType<typeof openApp>>;

beforeAll(async () => {
  app = await openApp();
});

afterAll(() => app.close());

const tap = async (testId: string) => {
  await app.page.waitForTimeout(BETWEEN_TAPS_MS);
  await app.page.getByTestId(testId).filter({ visible: true }).first().tap();
};

it('hands the server a new profile as its player has entered it', async () => {
  const { page, state } = app;
  const account = state.addAccount({ ...newcomer });
  attentionOf(state).push(account, {
    title: 'Who are you?',
    body: 'Your profile is empty.',
    additionalData: { notificationType: 2, screen: 'profileBuildEditScreen' },
    isOpened: false,
  });

  await signIn(app, newcomer);
  await page.getByTestId('profileScreenTab').tap();
  await tap('profileSportChangeButton');
  await page.getByRole('radio', { name: 'Tennis' }).tap();
  await tap('setDefaultSportButton');
  await tap('sportSuccessScreenContinue');

  await tap('homeTab');
  await tap('appNotificationsButton');
  await tapText(app, /^who are you\?$/i);
  await page.getByTestId('profileBuildNameInput').fill('Noa van der Berg');
  await tap('carouselRightArrow');
  await page.getByLabel(/date of birth/i).fill('1998-02-28');
  await tap('carouselRightArrow');
  await tap('profileBuildLbsButton');
  await page.getByTestId('profileBuildWeightInput').fill('150');
  await tap('carouselRightArrow');
  await tapText(app, /^female$/i);
  await tap('carouselRightArrow');
  await tap('profileBuildCompleteButton');
  await tap('profileSuccessContinueButton');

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
