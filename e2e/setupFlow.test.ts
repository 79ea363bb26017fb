import { mainMetrics } from '@/core/reference/metrics';
import { translate } from '@/i18n/translate';
import { attentionOf } from '../local-server/Attention';
import { player } from '../local-server/data/accounts';
import { OPEN_SCREEN } from '../local-server/data/notificationTypes';
import { syncedSessionsOf } from '../local-server/SyncedSessions';
import { cardsOf } from '../local-server/season/answers/sessionDetails';
import { DAY_MS, dayStartOf, HOUR_MS } from '../local-server/season/clock';
import { DEFAULT_UNITS } from '../local-server/season/metrics';
import type { Session } from '../local-server/season/Session';
import { sessionsOf } from '../local-server/season/Sessions';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { BETWEEN_TAPS_MS, tapAtRest, tapText } from './taps';

const MATCH_BYTES = 3_500_000;

const newcomer = { ...player, userId: 4902, playerId: 5902, email: 'lena@runvik.example' };

let app: App;

beforeAll(async () => {
  app = await openApp();
  app.state.addAccount({ ...newcomer });
  for (const sessionNumber of [1, 2]) {
    const startedAt = dayStartOf(Date.now()) - (3 - sessionNumber) * DAY_MS + 15 * HOUR_MS;
    syncedSessionsOf(app.state).add({
      userId: newcomer.userId,
      podUuid: '',
      sessionNumber,
      startedAt,
      size: MATCH_BYTES,
    });
  }
  attentionOf(app.state).push(newcomer, {
    title: 'What did you play?',
    body: 'Two sessions wait for their details.',
    additionalData: { notificationType: OPEN_SCREEN, screen: 'syncedSessionsScreen' },
    isOpened: false,
  });
  await signIn(app, newcomer);
});

afterAll(() => app.close());

const sessions = () => sessionsOf(app.state).ofPlayer(newcomer.playerId);

const savedMatch = () => {
  const match = sessions().find(({ setUp }) => setUp.opponentName === 'Port Vaska');
  if (!match) throw new Error('The match should have its opponent.');
  return match;
};

/** Taps the button of the shown step: earlier steps stay drawn below it. */
const tapShown = async (name: RegExp) => {
  await app.page.waitForTimeout(BETWEEN_TAPS_MS);
  await app.page.getByRole('button', { name }).filter({ visible: true }).last().tap();
};

/** Goes on from the pitch to the end. A player who has planned nothing is asked for matches and trainings. */
const endSetup = async () => {
  await tapShown(/^continue$/i);
  await tapShown(/^no games scheduled$/i);
  await app.page.getByText('Add Training').waitFor();
  await tapShown(/^no training scheduled$/i);
  await app.page.getByText('Session saved').waitFor();
  await tapShown(/^continue$/i);
};

/** Playwright counts a card as visible when it has only begun to fade in. */
const isOpaque = (figure: string) =>
  [...document.querySelectorAll('[data-testid=sessionDetailsMetrics] *')].some(
    (drawn) => drawn.textContent === figure && drawn.checkVisibility({ opacityProperty: true }),
  );

const details = () => app.page.getByTestId('sessionDetailsMetrics');

/** Opens the details from the calendar. */
const expectDetails = async (score: string, match: Session) => {
  const card = app.page.locator('[data-testid=completedSessionCard]:not([inert] *)');
  await tapAtRest(app, card.getByRole('button', { name: 'Details: vs. Port Vaska' }));
  await details().getByText(score).waitFor();
  await details().getByText('Port Vaska').waitFor();
  const { metricCards } = cardsOf(match, sessions(), DEFAULT_UNITS);
  for (const { Key, label } of mainMetrics) {
    await details()
      .getByRole('tab', { name: translate(label) })
      .tap();
    const { value } = metricCards.find(({ metricName }) => metricName === Key) ?? {};
    await details().getByText(String(value), { exact: true }).filter({ visible: true }).first().waitFor();
    await app.page.waitForFunction(isOpaque, String(value));
  }
};

it('sets up the first match of a player without plans', async () => {
  const { page } = app;
  await page.getByTestId('appNotificationsButton').filter({ visible: true }).tap();
  await tapText(app, /^what did you play\?$/i);
  await page.getByText('You have 2 new sessions').waitFor();
  await page
    .getByRole('button', { name: /^add details/i })
    .first()
    .tap();

  await page.getByRole('radio', { name: 'Match' }).tap();
  await tapText(app, /^continue$/i);
  await page.getByTestId('sessionSetupGameFormatPicker').selectOption({ label: '11-a-side' });
  await page.getByTestId('sessionSetupPositionPicker').selectOption({ label: 'Striker' });
  await page.getByLabel(/who did you play/i).fill('Port Vaska');
  await page.getByLabel(/your score/i).fill('2');
  await page.getByLabel(/opposition/i).fill('1');
  await tapText(app, /^confirm$/i);
  await page.getByRole('heading', { name: /^first half$/i }).waitFor();
  await tapText(app, /^continue$/i);
  // A tap on the middle of the pitch reverses the direction in which the team played.
  await page.getByTestId('pitchPositioner').tap();
  await endSetup();
  await page.getByText('1 new session found').waitFor();
  await page.getByTestId('syncedSessionsCloseButton').tap();

  const { setUp } = savedMatch();
  expect(setUp).toMatchObject({ ourGoals: 2, theirGoals: 1, isFirstHalfUp: false });
  expect(setUp.pitchId).toBeGreaterThan(0);
});

it('shows the match as it was set up', async () => {
  const { page } = app;
  await page.getByTestId('homeTab').tap();
  await tapText(app, /^view all sessions$/i);
  await page.getByTestId('sessionListSessionCard').getByText('2-1', { exact: true }).waitFor();
  await tapText(app, /^vs\. port vaska/i);
  await expectDetails('2-1', savedMatch());
});

it('shows the match as it was edited', async () => {
  const { page } = app;
  const before = savedMatch();
  await details()
    .getByLabel(/more options/i)
    .first()
    .tap();
  await tapText(app, /^edit session$/i);
  await page.getByRole('radio', { name: 'Match' }).waitFor();
  await tapShown(/^continue$/i);
  await page.getByLabel(/your score/i).fill('3');
  await tapShown(/^confirm$/i);
  await page.getByRole('heading', { name: /^first half$/i }).waitFor();
  await tapShown(/^continue$/i);
  await page.getByTestId('pitchPositioner').waitFor();
  await endSetup();
  // Another score changes none of the figures.
  await expectDetails('3-1', before);
  expect(app.faults).toEqual([]);
});
