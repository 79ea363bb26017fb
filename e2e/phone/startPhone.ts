import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { PHONE_SERVER } from '../../scripts/bundle';
import { MOVE_CLOCK } from '../../scripts/jest/testDay';
import { expoGlobals } from './expoModules';
import { createNetwork } from './network';
import { reactModules, type System } from './reactModules';
import { createScreen, type DrawnView } from './screen';

/** What a phone keeps while the app is closed. */
export interface PhoneMemory {
  /**
   * True while nobody has unlocked the phone since it was switched on: its secrets cannot be read, and no app is in
   * front.
   */
  isLocked: boolean;
  store: Map<string, string>;
  secrets: Map<string, string>;
  files: Map<string, string>;
}

export const newPhoneMemory = (): PhoneMemory => ({
  isLocked: false,
  store: new Map(),
  secrets: new Map(),
  files: new Map(),
});

export const bundleOf = (system: System) => {
  const folder = join(__dirname, '..', '..', 'dist', system, '_expo', 'static', 'js', system);
  return join(folder, readdirSync(folder).find((file) => file.endsWith('.js')) ?? '');
};

/** Removes the globals that Node has and a phone's engine lacks, so that code which needs them fails here too. */
const REMOVE_MISSING_GLOBALS = `
  for (const name of ['FinalizationRegistry', 'SharedArrayBuffer', 'Atomics', 'WebAssembly', 'Iterator']) {
    delete globalThis[name];
  }
  for (const name of ['Segmenter', 'DisplayNames', 'PluralRules', 'RelativeTimeFormat', 'ListFormat', 'Locale']) {
    delete Intl[name];
  }
  delete Object.groupBy; delete Map.groupBy; delete Array.fromAsync; delete Promise.withResolvers; delete Promise.try;
`;

const TAP_MS = 80;
const DOUBLE_TAP_MS = 200;
/** The time between two taps of a user who reads in between. */
const TAP_PAUSE_MS = 1000;
const FRAME_MS = 16;
const QUIET_MS = 20;
const MAX_SETTLE_MS = 2000;
/** How long to wait for the effect of a press, and for anything else. Only a test that fails waits so long. */
const EFFECT_TIMEOUT_MS = 15_000;
const TIMEOUT_MS = 60_000;

/** The app's timers never end, so they must not keep Node running after the tests. */
const timers = {
  setTimeout: (run: () => void, ms?: number) => setTimeout(run, ms).unref(),
  setInterval: (run: () => void, ms?: number) => setInterval(run, ms).unref(),
  clearTimeout,
  clearInterval,
  setImmediate,
  clearImmediate,
};

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Repeats `find` until it no longer throws, and resolves to its result. */
export const waitFor = async <Found>(find: () => Found): Promise<Found> => {
  const end = Date.now() + TIMEOUT_MS;
  while (true) {
    try {
      return find();
    } catch (error) {
      if (Date.now() > end) throw error;
    }
    await sleep(QUIET_MS);
  }
};

interface Emitter {
  emit: (event: string, values: unknown) => void;
}

interface Registry {
  runApplication: (name: string, properties: object) => void;
}

/**
 * Creates native modules that this phone has besides the usual ones or in their place, by name. They send their
 * events by `sendEvent`.
 */
export type CreateExtraModules = (
  sendEvent: (event: string, value: unknown) => void,
) => Record<string, object>;

/** Runs the phone's bundle with everything that a phone provides for it. The server is at `origin`. */
export const startPhone = (
  system: System,
  origin: string,
  memory = newPhoneMemory(),
  createExtraModules: CreateExtraModules = () => ({}),
) => {
  const faults: string[] = [];
  const addFault = (fault: unknown) =>
    faults.push(fault instanceof Object && 'stack' in fault ? String(fault.stack) : String(fault));
  const modules: Record<string, (() => unknown) | undefined> = {};
  const module = <Module>(name: string) => modules[name]?.() as Module;
  const sendEvent = (event: string, values: unknown) =>
    module<Emitter>('RCTDeviceEventEmitter').emit(event, values);
  const screen = createScreen();
  const network = createNetwork(PHONE_SERVER, origin, memory, sendEvent);

  const context = createContext({});
  runInContext(REMOVE_MISSING_GLOBALS, context);
  runInContext(MOVE_CLOCK, context);
  const phone = runInContext('globalThis', context);
  let calls = 0;
  const reactModule = reactModules(system, memory, network, () => {
    calls += 1;
  });
  const extraModules = createExtraModules(sendEvent);
  const nativeModule = (name: string) => extraModules[name] ?? reactModule(name);
  Object.assign(phone, timers, {
    global: phone,
    window: phone,
    queueMicrotask,
    TextEncoder,
    atob,
    btoa,
    performance: { now: () => performance.now() },
    requestAnimationFrame: (draw: (now: number) => void) =>
      setTimeout(() => draw(performance.now()), FRAME_MS),
    cancelAnimationFrame: clearTimeout,
    requestIdleCallback: (run: (deadline: object) => void) =>
      setTimeout(() => run({ didTimeout: false, timeRemaining: () => 50 })),
    cancelIdleCallback: clearTimeout,
    HermesInternal: { hasPromise: () => true, hasES6Class: () => true, getRuntimeProperties: () => ({}) },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, getModule: () => unknown) => {
      modules[name] = getModule;
    },
    RN$handleException: (error: unknown) => {
      addFault(error);
      return true;
    },
    nativeLoggingHook: (message: string, level: number) => level >= 3 && addFault(message),
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    __turboModuleProxy: nativeModule,
    nativeModuleProxy: new Proxy({}, { get: (_modules, name) => nativeModule(String(name)) }),
    nativeFabricUIManager: screen.drawing,
    expo: expoGlobals(memory),
  });

  const code = readFileSync(bundleOf(system), 'utf8');
  runInContext(code, context, { filename: `${system}.js` });
  if (faults.length > 0) throw new Error(faults.join('\n'));
  module<Registry>('AppRegistry').runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

  /**
   * Waits until all answers have arrived and been drawn, but not for ever: some scenes, such as a clock, never
   * rest.
   */
  const settle = async (quietMs = QUIET_MS) => {
    const end = Date.now() + MAX_SETTLE_MS + quietMs;
    let lastFrames: number;
    do {
      lastFrames = screen.frames();
      await sleep(quietMs);
    } while (Date.now() < end && (network.isBusy() || screen.frames() !== lastFrames));
  };

  /** Waits until a view can be seen. The splash screen hides everything behind it. */
  const see = (wanted: string) =>
    waitFor(() => {
      const view = screen.find('loadingLightbox') ? undefined : screen.find(wanted);
      if (!view) throw new Error(`"${wanted}" did not appear`);
      return view;
    }).catch((error: Error) => {
      throw new Error([error.message, 'These texts are there:', ...screen.texts(), ...faults].join('\n'));
    });

  let touchedAt = 0;
  /** Each touch has its own timestamp, so that it does not matter when the app gets to handle it. */
  const touch = (view: DrawnView, pauseMs: number) => {
    touchedAt += pauseMs;
    const timestamp = touchedAt;
    const finger = { identifier: 0, pageX: 195, pageY: 120, target: view.tag, timestamp };
    const lifted = { ...finger, timestamp: timestamp + TAP_MS };
    screen.send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
    screen.send(view, 'topTouchEnd', { ...lifted, touches: [], changedTouches: [lifted] });
  };

  return {
    /** What has gone wrong since the last call. */
    takeFaults: () => faults.splice(0),
    nameless: screen.nameless,
    strayTexts: screen.strayTexts,
    pressable: screen.pressable,
    pressBackButton: () => sendEvent('hardwareBackPress', null),
    /** Resolves to whether the press had an effect that a user would notice. */
    press: async (view: DrawnView) => {
      const currentState = () => `${calls} ${screen.fingerprint()}`;
      const before = currentState();
      touch(view, TAP_PAUSE_MS);
      const end = Date.now() + EFFECT_TIMEOUT_MS;
      while (Date.now() < end) {
        if (currentState() !== before) {
          await settle();
          return true;
        }
        await sleep(QUIET_MS);
      }
      return false;
    },
    see,
    settle,
    tap: async (wanted: string) => touch(await see(wanted), TAP_PAUSE_MS),
    /** Taps twice in quick succession. The second tap hits what the first one has opened. */
    tapTwice: async (wanted: string) => {
      touch(await see(wanted), TAP_PAUSE_MS);
      await settle();
      touch(await see(wanted), DOUBLE_TAP_MS);
    },
    /** Throws an error that nothing catches. */
    crash: (error: Error) => phone.ErrorUtils.reportFatalError(error),
    unlock: () => {
      memory.isLocked = false;
      sendEvent('appStateDidChange', { app_state: 'active' });
    },
    type: async (field: string, text: string) => {
      const view = await see(field);
      screen.send(view, 'topFocus');
      screen.send(view, 'topChange', { text, eventCount: 1 });
      screen.send(view, 'topEndEditing', { text });
      screen.send(view, 'topBlur');
    },
    /** The app's module whose code contains `piece`. In the bundle, a module's code is followed by its id. */
    moduleWith: <Module>(piece: string): Module => {
      const moduleEnd = /\n\},(\d+),\[/g;
      moduleEnd.lastIndex = code.indexOf(piece);
      return phone.__r(Number(moduleEnd.exec(code)?.[1]));
    },
  };
};

export type Phone = ReturnType<typeof startPhone>;
