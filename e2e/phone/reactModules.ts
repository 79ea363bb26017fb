import type { Network, PhoneRequest } from './network';
import { BOX, WINDOW } from './screen';
import type { PhoneMemory } from './startPhone';

type Module = Record<string, unknown>;
type Callback = (value: unknown) => void;

export type System = 'android' | 'ios';

const METRICS = { ...WINDOW, scale: 3, fontScale: 1, densityDpi: 480 };
const VERSION = { major: 0, minor: 86, patch: 3 };
const INSETS = { top: 47, bottom: 34, left: 0, right: 0 };

/** A module that has every method. Each one does nothing and resolves to null. */
const stubModule = (members: Module = {}): Module =>
  new Proxy(members, {
    get: (known, name) => {
      if (typeof name === 'symbol' || name === 'then') return undefined;
      return name in known ? known[name] : () => Promise.resolve(null);
    },
    has: () => true,
  });

const constantsModule = (values: object) => stubModule({ getConstants: () => values });

/** Modules that only have to exist, on both systems. */
const STUBBED_MODULES = [
  'Appearance',
  'Clipboard',
  'ExceptionsManager',
  'FBAccessToken',
  'FBSettings',
  'FileReaderModule',
  'I18nManager',
  'ImageLoader',
  'Vibration',
  'RNCWebViewModule',
  'RNGoogleSignin',
  'RNViewShot',
  'RNSModule',
];
const STUBBED_MODULES_OF_SYSTEM = {
  android: ['AccessibilityInfo', 'SoundManager', 'PermissionsAndroid', 'ShareModule'],
  ios: ['AccessibilityManager', 'KeyboardObserver', 'ActionSheetManager'],
};

/** Ends each animation at once, because nobody watches it. */
const animations = () => {
  const running = new Map<number, (end: object) => void>();
  const end = (id: number, finished: boolean) => {
    const done = running.get(id);
    running.delete(id);
    done?.({ finished, value: 1, offset: 0 });
  };
  return stubModule({
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode: (
      id: number,
      _node: number,
      { iterations }: { iterations?: number },
      done: Callback,
    ) => {
      if (iterations === -1) return;
      running.set(id, done);
      setTimeout(() => end(id, true));
    },
    stopAnimation: (id: number) => end(id, false),
  });
};

const keyValueStore = (entries: Map<string, string>) => ({
  multiGet: (keys: readonly string[], done: (error: null, found: unknown) => void) =>
    setImmediate(() =>
      done(
        null,
        keys.map((key) => [key, entries.get(key) ?? null]),
      ),
    ),
  multiSet: (pairs: readonly [string, string][], done: Callback) => {
    for (const [key, text] of pairs) entries.set(key, text);
    setImmediate(() => done(null));
  },
  multiRemove: (keys: readonly string[], done: Callback) => {
    for (const key of keys) entries.delete(key);
    setImmediate(() => done(null));
  },
  getAllKeys: (done: (error: null, keys: string[]) => void) =>
    setImmediate(() => done(null, [...entries.keys()])),
  clear: (done: Callback) => {
    entries.clear();
    setImmediate(() => done(null));
  },
});

/** Presses the button of a dialog that has only one, and dismisses a dialog that offers a choice. */
const answerAlert = (
  { buttonNegative, items }: { buttonNegative?: string; items?: readonly string[] },
  _fail: Callback,
  answer: (action: string, position?: number) => void,
) => setImmediate(() => (buttonNegative || items ? answer('dismissed') : answer('buttonClicked', -1)));

const CLOSED_PICKER = stubModule({ open: async () => ({ action: 'dismissedAction' }) });

const iosModules = (network: Network): Record<string, Module> => {
  let requests = 0;
  return {
    AlertManager: stubModule(),
    LinkingManager: stubModule(),
    SettingsManager: constantsModule({ settings: {} }),
    PlatformConstants: constantsModule({
      osVersion: '26.0',
      systemName: 'iOS',
      interfaceIdiom: 'phone',
      reactNativeVersion: VERSION,
    }),
    Networking: stubModule({
      sendRequest: (request: PhoneRequest, onStarted: Callback) => {
        requests += 1;
        onStarted(requests);
        network.send(requests, request);
      },
      abortRequest: network.abort,
    }),
  };
};

const androidModules = (network: Network): Record<string, Module> => ({
  DialogManagerAndroid: { getConstants: () => ({}), showAlert: answerAlert },
  RNCDatePicker: CLOSED_PICKER,
  RNCTimePicker: CLOSED_PICKER,
  RNCMaterialDatePicker: CLOSED_PICKER,
  RNCMaterialTimePicker: CLOSED_PICKER,
  IntentAndroid: stubModule(),
  DeviceEventManager: stubModule(),
  PlatformConstants: constantsModule({
    Version: 36,
    Release: '16',
    Model: 'Phone',
    uiMode: 'normal',
    reactNativeVersion: VERSION,
  }),
  Networking: stubModule({
    sendRequest: (
      method: string,
      url: string,
      id: number,
      headers: readonly [string, string][],
      data: PhoneRequest['data'],
      responseType: string,
      _isIncremental: boolean,
      timeoutMs: number,
    ) =>
      network.send(id, {
        method,
        url,
        headers: Object.fromEntries(headers),
        data,
        responseType,
        timeoutMs,
      }),
    abortRequest: network.abort,
  }),
});

const MODULES_OF_SYSTEM = { android: androidModules, ios: iosModules };

/**
 * A call to one of these modules counts as the effect of a press: it reaches the user, the server or another app.
 */
const MODULES_WITH_EFFECT = [
  'DialogManagerAndroid',
  'FBLoginManager',
  'IntentAndroid',
  'Networking',
  'PermissionsAndroid',
  'RNCDatePicker',
  'RNCTimePicker',
  'RNGoogleSignin',
  'RNViewShot',
  'ShareModule',
];

const withCallListener = (module: Module, onCall: () => void): Module =>
  new Proxy(module, {
    get: (members, name) => {
      const member = members[String(name)];
      if (typeof member !== 'function') return member;
      return (...values: unknown[]) => {
        onCall();
        return member(...values);
      };
    },
  });

/** The native modules of the framework and of the libraries that talk to it in the same way. */
export const reactModules = (system: System, memory: PhoneMemory, network: Network, onCall: () => void) => {
  const appState = () => (memory.isLocked ? 'background' : 'active');
  const modules: Record<string, Module> = {
    ...Object.fromEntries(
      [...STUBBED_MODULES, ...STUBBED_MODULES_OF_SYSTEM[system]].map((name) => [name, stubModule()]),
    ),
    ...MODULES_OF_SYSTEM[system](network),
    AppState: stubModule({
      getConstants: () => ({ initialAppState: appState() }),
      getCurrentAppState: (done: Callback) => done({ app_state: appState() }),
    }),
    BlobModule: constantsModule({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
    DeviceInfo: constantsModule({
      Dimensions: {
        window: METRICS,
        screen: METRICS,
        windowPhysicalPixels: METRICS,
        screenPhysicalPixels: METRICS,
      },
      isEdgeToEdge: true,
    }),
    SourceCode: constantsModule({ scriptURL: 'file:///app/main.jsbundle' }),
    StatusBarManager: constantsModule({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }),
    FBLoginManager: stubModule({ logInWithPermissions: async () => ({ isCancelled: true }) }),
    NativeAnimatedModule: animations(),
    NativeAnimatedTurboModule: animations(),
    // With null as the answer, each flag keeps the framework's default.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => null }),
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: stubModule({ getBoundingClientRect: () => BOX }),
    RNCAsyncStorage: keyValueStore(memory.store),
    RNCNetInfo: stubModule({
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        details: {},
      }),
    }),
    RNCSafeAreaContext: constantsModule({
      initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } },
    }),
  };
  return (name: string) => {
    const module = modules[name] ?? null;
    return module && MODULES_WITH_EFFECT.includes(name) ? withCallListener(module, onCall) : module;
  };
};
