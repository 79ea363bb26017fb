import { openApp } from '../../e2e/openApp';
import { player } from '../../local-server/data/accounts';

/** Prints how long a player waits between his tap on "Sign in" and the home scene. */
export const timeSignIn = async () => {
  const { page, close } = await openApp();
  const tap = (text: RegExp) => page.getByText(text).filter({ visible: true }).first().tap();
  await tap(/^get started$/i);
  await tap(/^sign in$/i);
  await tap(/sign in with password/i);
  await page.getByTestId('teamSignInEmailBox').fill(player.email);
  await page.getByTestId('teamSignInPasswordBox').fill(player.password ?? '');
  const waited = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        let tapped = 0;
        document.addEventListener('click', () => (tapped ||= performance.now()), { capture: true });
        const observer = new MutationObserver(() => {
          if (document.querySelector('[data-testid="homeScreen"]')) {
            observer.disconnect();
            resolve(performance.now() - tapped);
          }
        });
        observer.observe(document, { childList: true, subtree: true });
      }),
  );
  await tap(/^sign in$/i);
  console.log(`\nFrom the tap on "Sign in" to the home scene: ${(await waited).toFixed(0)} ms`);
  await close();
};
