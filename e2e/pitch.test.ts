import { player } from '../local-server/data/accounts';
import { sessionsOf } from '../local-server/season/Sessions';
import { openApp } from './openApp';
import { signIn } from './signIn';
import { createTouchInput } from './swipe';
import { tapAtRest, tapText } from './taps';

/** The distance in points from the handle that turns the pitch to the screen's edge: `MARGIN` in `camera.ts`. */
const HANDLE_MARGIN = 26;

it('turns the pitch of a session with a finger, and saves it', async () => {
  const app = await openApp();
  const { page, state } = app;
  const latestPitch = () => {
    const sessions = sessionsOf(state);
    const session = sessions.ofPlayer(player.playerId).at(-1);
    return session && sessions.pitchOf(session);
  };
  const before = latestPitch();
  await signIn(app);
  await page.getByTestId('sessionDetailsButton').tap();
  // The days beside the shown one are drawn too, and the squad may have a card above the player's.
  const card = page.locator('[data-testid=completedSessionCard]:not([inert] *)').last();
  await tapAtRest(app, card.getByRole('button', { name: /^More options/ }));
  await tapText(app, /^edit session$/i);

  const surface = page.getByTestId('pitchPositioner');
  const nextButton = page.getByText(/^(continue|confirm)$/i).filter({ visible: true });
  // The session is a training: a match has one step more.
  for (const next of ['sessionSetupTrainingTimes', 'pitchPositioner']) {
    await nextButton.last().tap();
    await page.getByTestId(next).waitFor();
    await page.waitForTimeout(1000);
  }
  const box = await surface.boundingBox();
  const [x, y] = [(box?.x ?? 0) + (box?.width ?? 0) / 2, (box?.y ?? 0) + (box?.height ?? 0) / 2];
  const radius = (box?.height ?? 0) / 2 - HANDLE_MARGIN;
  const pointOnRim = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return { x: x - radius * Math.sin(angle), y: y + radius * Math.cos(angle) };
  };
  const finger = await createTouchInput(page);
  await finger.down(pointOnRim(0));
  for (let degrees = 2; degrees <= 40; degrees += 2) {
    await finger.move(pointOnRim(degrees));
  }
  await finger.lift();
  await nextButton.last().tap();
  await page.getByText('Session saved').waitFor();

  const turn = ((latestPitch()?.turn ?? 0) - (before?.turn ?? 0) + 360) % 360;
  expect(turn).toBeGreaterThan(30);
  expect(turn).toBeLessThan(45);
  expect(app.faults).toEqual([]);
  await app.close();
});
