import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { type BrowserContextOptions, chromium } from 'playwright-core';
import { createServer } from '../local-server/createServer';
import { ServerState } from '../local-server/ServerState';
import { findChromium } from '../scripts/chromium';
import { MOVE_CLOCK } from '../scripts/jest/testDay';

const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
};

/** Opens the bundled app, or the kit, in a real browser with a server of its own. */
export const openApp = async (address = '/', bundle: 'web' | 'kit' = 'web') => {
  const state = new ServerState();
  const server = createServer(state);
  server.register(fastifyStatic, { root: join(__dirname, '..', 'dist', bundle) });
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const newPhone = async () => {
    const phone = await browser.newContext(PHONE);
    await phone.addInitScript(MOVE_CLOCK);
    return phone;
  };
  const context = await newPhone();
  const page = await context.newPage();
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) {
      faults.push(message.text());
    }
  });
  // A player without a picture has no avatar. All other requests should succeed.
  page.on('response', (response) => {
    if (response.status() >= 400 && !response.url().endsWith('/avatar')) {
      faults.push(`${response.status()} ${response.url()}`);
    }
  });
  await page.goto(origin + address);
  return {
    page,
    context,
    newPhone,
    state,
    origin,
    /** What the browser complained about. */
    faults,
    close: async () => {
      await browser.close();
      await server.close();
    },
  };
};

export type App = Awaited<ReturnType<typeof openApp>>;
