import { mainMetrics } from '@/core/reference/metrics';
import { translate } from '@/i18n/translate';
import { attentionOf } from '../local-server/Attention';
import { player } from '../local-server/data/accounts';
import { syncedSessionsOf } from '../local-server/SyncedSessions';
import { cardsOf } from '../local-server/season/answers/sessionDetails';
import { DAY_MS, dayStartOf } from '../local-server/season/clock';
import { DEFAULT_UNITS } from '../local-server/season/metrics';
import { sessionsOf } from '../local-server/season/Sessions';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { BETWEEN_TAPS_MS, tapText } from './taps';

const HOUR_MS = 3_600_000;
const MATCH_BYTES = 3_500_000;

const newcomer = { ...player, userId: 4902, playerId: 5902, email: 'lena@runvik.example' };

/** Earlier steps stay drawn below the shown one. */
const tapShown = async ({ page }: App, name: RegExp) => {
  await page.waitForTimeout(BETWEEN_TAPS_MS);
  await page.getByRole('button', { name }).filter({ visible: true }).last().tap();
};

/** From the pitch to the end: who has nothing planned is asked for matches and trainings. */
const endSetup = async (app: App) => {
  await tapShown(app, /^continue$/i);
  await tapShown(app, /^no games scheduled$/i);
  await app.page.getByText('Add Training').waitFor();
  await tapShown(app, /^no training scheduled$/i);
  await app.page.getByText('Session saved').waitFor();
  await tapShown(app, /^continue$/i);
};

/** A card that fades in counts as visible from its first moment. */
const isOpaque = (figure: string) =>
  [...document.querySelectorAll('[data-testid=sessionDetailsMetrics] *')].some(
    (drawn) => drawn.textContent === figure && drawn.checkVisibility({ opacityProperty: true }),
  );

it('sets up the first match of a player without plans, and shows it as it was set up and edited', async () => {
  const app = await openApp();
  const { page, state } = app;
  const account = state.addAccount({ ...newcomer });
  for (const sessionNumber of [1, 2]) {
    const startedAt = dayStartOf(Date.now()) - (3 - sessionNumber) * DAY_MS + 15 * HOUR_MS;
    syncedSessionsOf(state).add({
      userId: account.userId,
      podUuid: '',
      sessionNumber,
      startedAt,
      size: MATCH_BYTES,
    });
  }
  attentionOf(state).push(account, {
    title: 'What did you play?',
    body: 'Two sessions wait for their details.',
    additionalData: { notificationType: 2, screen: 'syncedSessionsScreen' },
    isOpened: false,
  });

  await signIn(app, newcomer);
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
  // A tap on the middle turns the way that the team played.
  await page.getByTestId('pitchPositioner').tap();
  await endSetup(app);
  await page.getByText('1 new session found').waitFor();
  await page.getByTestId('syncedSessionsCloseButton').tap();

  const sessions = sessionsOf(state).ofPlayer(account.playerId);
  const match = sessions.find(({ setUp }) => setUp.opponentName === 'Port Vaska');
  if (!match) throw new Error('The match should have its opponent.');
  expect(match.setUp).toMatchObject({ ourGoals: 2, theirGoals: 1, isFirstHalfUp: false });
  expect(match.setUp.pitchId).toBeGreaterThan(0);

  await page.getByTestId('homeTab').tap();
  await tapText(app, /^view all sessions$/i);
  await page.getByTestId('sessionListSessionCard').getByText('2-1', { exact: true }).waitFor();
  await tapText(app, /^vs\. port vaska/i);
  const details = page.getByTestId('sessionDetailsMetrics');
  const expectDetails = async (score: string) => {
    await page
      .locator('[data-testid=completedSessionCard]:not([inert] *)')
      .getByRole('button', { name: 'Details: vs. Port Vaska' })
      .tap();
    await details.getByText(score).waitFor();
    await details.getByText('Port Vaska').waitFor();
    const { metricCards } = cardsOf(match, sessions, DEFAULT_UNITS);
    for (const { Key, label } of mainMetrics) {
      await details.getByRole('tab', { name: translate(label) }).tap();
      const { value } = metricCards.find(({ metricName }) => metricName === Key) ?? {};
      await details.getByText(String(value), { exact: true }).filter({ visible: true }).first().waitFor();
      await page.waitForFunction(isOpaque, String(value));
    }
  };
  await expectDetails('2-1');

  await details
    .getByLabel(/more options/i)
    .first()
    .tap();
  await tapText(app, /^edit session$/i);
  await page.getByRole('radio', { name: 'Match' }).waitFor();
  await tapShown(app, /^continue$/i);
  await page.getByLabel(/your score/i).fill('3');
  await tapShown(app, /^confirm$/i);
  await page.getByRole('heading', { name: /^first half$/i }).waitFor();
  await tapShown(app, /^continue$/i);
  await page.getByTestId('pitchPositioner').waitFor();
  await endSetup(app);
  await expectDetails('3-1');
  expect(app.faults).toEqual([]);
  await app.close();
});
