/*
 * Plays the native side of the framework and of some libraries with plain objects, and gives them
 * out by name. The groups are built once per start from the phone's parts, and a module is wrapped
 * in a proxy when it is first asked for. Answers are fixed, read from the device or fetched from
 * the tree's renderer; links that the app opens are kept on the device, where a test can read
 * them. Names and functions found missing are counted in the diary, with a few exceptions.
 */
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { unzipSync } from 'fflate';

const LISTENING = { addListener: () => {}, removeListeners: () => {} };
const constants = (values) => ({ getConstants: () => values });
const answering = (value) => (done) => done(value);

/** Modules that must be there, though nothing of theirs matters here. All others are absent, as on a phone without them. */
const QUIET =
  /^(SegmentFetcher|FileReaderModule|SoundManager|Vibration|ToastAndroid|ShareModule|RNSModule|RNSVG\w+|RNCWebViewModule|RNC\w*Picker)$/;

const SYSTEMS = {
  android: {
    Version: 35,
    Release: '15',
    Model: 'Node',
    Brand: 'node',
    Manufacturer: 'node',
    uiMode: 'normal',
  },
  ios: { osVersion: '18.5', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false },
};

const DENSITY = 3;

const describeErrors = ({ diary, log }) => {
  const report = (kind) => (data, stack) => {
    // The error comes either as one object with its own stack or as a message with the stack
    // beside it. The trace is cut to its first eight frames.
    const frames = (data?.stack ?? stack ?? [])
      .slice(0, 8)
      .map(({ methodName, lineNumber }) => `${methodName}:${lineNumber}`);
    const text = `${kind}: ${data?.message ?? data} ${frames.join(' < ')}`;
    diary.noteProblem(text);
    log('error', text, data?.componentStack?.slice(0, 500) ?? '');
  };
  return {
    reportFatalException: report('fatal'),
    reportSoftException: report('soft'),
    reportException: report('exception'),
  };
};

const describeScreen = ({ device, getTree }) => {
  // Read once per start: a later change to the device's size or letters shows only after the next
  // one.
  const { width, height, insets, fontScale } = device;
  const window = { width, height, scale: DENSITY, fontScale };
  // At 390 by 844 points the screen has 1170 by 2532 pixels, and 480 dpi is three times Android's
  // base of 160.
  const pixels = {
    width: width * DENSITY,
    height: height * DENSITY,
    scale: DENSITY,
    fontScale,
    densityDpi: 480,
  };
  const ask =
    (name) =>
    (...values) =>
      getTree().renderer[name](...values);
  return {
    DeviceInfo: constants({
      Dimensions: { window, screen: window, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    }),
    StatusBarManager: {
      ...constants({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
      getHeight: answering({ height: insets.top }),
      setColor: () => {},
      setHidden: () => {},
      setStyle: () => {},
      setTranslucent: () => {},
    },
    RNCSafeAreaContext: constants({
      initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } },
    }),
    UIManager: { ...constants({}), getConstantsForViewManager: () => null, getDefaultEventTypes: () => [] },
    KeyboardController: {
      ...LISTENING,
      ...constants({ keyboardBorderRadius: 0 }),
      viewPositionInWindow: async () => ({ x: 0, y: 0, width, height }),
    },
    NativeDOMCxx: {
      ...getTree().document,
      getTagName: () => 'RN:View',
      getTextContent: () => '',
      // The answers from here to `getBorderWidth` are the same whichever node is asked about: no
      // offset, scroll or border, and the window's size.
      getOffset: () => [null, 0, 0],
      getScrollPosition: () => [0, 0],
      getScrollSize: () => [width, height],
      getInnerSize: () => [width, height],
      getBorderWidth: () => [0, 0, 0, 0],
      getBoundingClientRect: ask('getBoundingClientRect'),
      measure: ask('measure'),
      measureInWindow: ask('measureInWindow'),
      measureLayout: ask('measureLayout'),
      setNativeProps: ask('setNativeProps'),
    },
  };
};

const describeSystem = ({ device, whileAlive }) => {
  // One object under both names below, as Android and iPhones look for it under different ones.
  const links = {
    ...LISTENING,
    getInitialURL: async () => device.openedByLink,
    canOpenURL: async () => true,
    // `void` drops the new length that `push` returns, so the app's promise gives undefined.
    openURL: async (address) => void device.handedOver.push(address),
    openSettings: async () => void device.handedOver.push('settings'),
  };
  return {
    IntentAndroid: links,
    LinkingManager: links,
    PlatformConstants: constants({
      isTesting: false,
      isDisableAnimations: false,
      reactNativeVersion: { major: 0, minor: 88, patch: 2 },
      ...SYSTEMS[device.os],
    }),
    SourceCode: constants({ scriptURL: `file:///index.${device.os}.bundle` }),
    // A flag that is absent has its usual value.
    NativeReactNativeFeatureFlagsCxx: {},
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => performance.timeOrigin,
      reportMark: () => {},
      reportMeasure: () => {},
      clearMarks: () => {},
      clearMeasures: () => {},
      getSupportedPerformanceEntryTypes: () => [],
    },
    NativeMicrotasksCxx: { queueMicrotask: (work) => queueMicrotask(whileAlive(work)) },
    NativeIdleCallbacksCxx: {
      // This timer is Node's own and not among those the realm clears, so `whileAlive` is what
      // keeps it quiet after the app's end. It is also the handle that `cancelIdleCallback` takes.
      requestIdleCallback: (work) =>
        setTimeout(
          whileAlive(() => work({ didTimeout: false, timeRemaining: () => 50 })),
          1,
        ),
      cancelIdleCallback: (timer) => clearTimeout(timer),
    },
    AppState: {
      ...LISTENING,
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: answering({ app_state: 'active' }),
    },
    Appearance: { ...LISTENING, getColorScheme: () => 'light', setColorScheme: () => {} },
    I18nManager: {
      ...constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_GB' }),
      allowRTL: () => {},
      forceRTL: () => {},
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: answering(false),
      isInvertColorsEnabled: answering(false),
      isHighTextContrastEnabled: answering(false),
      isGrayscaleEnabled: answering(false),
      // Read at each call, so a test may turn the screen reader on while the app runs.
      isTouchExplorationEnabled: (done) => done(device.hasScreenReader),
      isAccessibilityServiceEnabled: (done) => done(device.hasScreenReader),
      getRecommendedTimeoutMillis: (time, done) => done(time),
      setAccessibilityFocus: () => {},
      announceForAccessibility: () => {},
    },
    // What iPhones have in its place.
    AccessibilityManager: {
      ...LISTENING,
      getCurrentBoldTextState: answering(false),
      getCurrentGrayscaleState: answering(false),
      getCurrentInvertColorsState: answering(false),
      getCurrentReduceMotionState: answering(false),
      getCurrentReduceTransparencyState: answering(false),
      getCurrentVoiceOverState: (done) => done(device.hasScreenReader),
    },
    KeyboardObserver: LISTENING,
    SettingsManager: constants({ settings: {} }),
    DeviceEventManager: {
      // Reached when the app leaves a press of the back button to the system. The app isn't ended
      // here; the device only notes it.
      invokeDefaultBackPressHandler: () => {
        device.isAppLeft = true;
      },
    },
    BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blob' }),
  };
};

/** Nothing here reads pictures: all have the size of a usual one. Phones know no drawings. */
const measurePicture = async (address) => {
  // Matches the ending anywhere in the address, so one with a query such as `a.svg?v=2` fails too.
  // The function is async, so the app gets a rejected promise.
  if (/\.svg\b/i.test(address)) throw new Error('Unknown image format');
  return { width: 320, height: 240 };
};

const describeLibraries = ({ folder, leftOutOfBackups }) => {
  const unpack = async (archive, target) => {
    const files = unzipSync(fs.readFileSync(archive));
    for (const [name, content] of Object.entries(files)) {
      const file = path.join(target, name);
      // An archive need not list its folders, so the parent of each entry is made here. A name
      // that ends in a slash is a folder itself and has no content to write.
      fs.mkdirSync(path.dirname(file), { recursive: true });
      if (!name.endsWith('/')) fs.writeFileSync(file, content);
    }
    return target;
  };
  // Unpacks the archive in memory to add up the lengths; nothing is written to disk.
  const measure = async (archive) =>
    Object.values(unzipSync(fs.readFileSync(archive))).reduce((size, content) => size + content.length, 0);
  return {
    ReanimatedModule: { installTurboModule: () => true },
    WorkletsModule: { installTurboModule: () => true },
    RNGestureHandlerModule: { install: () => true, installUIRuntimeBindings: () => true },
    ImageLoader: {
      getSize: measurePicture,
      getSizeWithHeaders: measurePicture,
      prefetchImage: async () => true,
      queryCache: async () => ({}),
    },
    RNZipArchive: { ...LISTENING, unzip: unpack, unzipWithCharset: unpack, getUncompressedSize: measure },
    ReactNativeBlobUtil: {
      ...LISTENING,
      ...constants({ DocumentDir: `${folder}/documents`, CacheDir: `${folder}/cache` }),
      exists: (file, done) => done(fs.existsSync(file), false),
      excludeFromBackupKey: async (address) => {
        // An address that isn't a file URL makes this throw, which rejects the promise. A place is
        // kept once, however often the app asks.
        const place = fileURLToPath(address);
        if (!leftOutOfBackups.includes(place)) leftOutOfBackups.push(place);
      },
    },
  };
};

/** The native modules of the framework, and of the libraries that are not built on Expo. */
export const createFrameworkModules = (phone) => {
  const { device, diary } = phone;
  // The groups are spread into one record, so a later one would win where two share a name.
  const modules = {
    ExceptionsManager: describeErrors(phone),
    ...describeScreen(phone),
    ...describeSystem(phone),
    ...describeLibraries(device),
  };
  const handedOut = new Map();

  /** A function that is not played here answers nothing. */
  const complete = (name, module) =>
    new Proxy(module, {
      get: (known, property) => {
        // `then` has to stay undefined: with a function there, `await` would take the module for a
        // promise and wait for ever.
        const isPlain = typeof property === 'symbol' || property === 'then' || property in known;
        if (isPlain || name === 'NativeReactNativeFeatureFlagsCxx') return known[property];
        if (property === 'getConstants') return () => ({});
        // Noted when the property is read, not when it is called, so a mere check whether a
        // function is there counts as well, and finds one.
        diary.noteLacking(`${name}.${property}`);
        return () => undefined;
      },
    });

  return (name) => {
    // A quiet module starts as an empty object: its name is not noted as lacking, but functions
    // read from it are.
    const module = modules[name] ?? (QUIET.test(name) ? {} : undefined);
    if (!module) {
      diary.noteLacking(name);
      return null;
    }
    if (!handedOut.has(name)) handedOut.set(name, complete(name, module));
    return handedOut.get(name);
  };
};
