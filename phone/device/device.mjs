/**
 * The phone itself: what lasts from one start of the app to the next, and what a tester can set on it. Files, databases
 * and secrets lie in `folder`.
 */
export const createDevice = ({
  folder,
  service,
  os = 'android',
  width = 390,
  height = 844,
  top = 32,
  bottom = 24,
  fontScale = 1,
}) => ({
  folder,
  service,
  os,
  width,
  height,
  /** The app draws from edge to edge, under the bars of the system. */
  insets: { top, right: 0, bottom, left: 0 },
  /** How much larger than usual the person wants letters. */
  fontScale,
  isOffline: false,
  /** A road may answer some requests itself, at another address. */
  findAddress: (address) => address,
  /** A slow line: 0 is as fast as can be. */
  bytesPerSecond: 0,
  /** Asked for each part of an answer: a bad line breaks now and then. */
  isLineBroken: () => false,
  isDiskFull: false,
  /** How much the app may take up, in bytes. */
  room: 5e10,
  /** In the pocket: what the key store keeps for unlocked phones alone can't be read. */
  isLocked: false,
  /** Some phones lose their key store for a while. */
  isKeyStoreDown: false,
  hasScreenReader: false,
  /** By name: "granted", "denied" or "blocked". What has no entry yet is asked for, and `answers` says what comes. */
  permissions: {},
  answers: {},
  /** The file that a person picks from the library or takes with the camera. */
  pickedFile: undefined,
  /** What opened the app: a link, or a pressed push message. */
  openedByLink: null,
  openedByMessage: null,
  calendar: [],
  /** Addresses, files and mails that went to other apps. */
  handedOver: [],
  badge: 0,
  /** Folders that an iPhone doesn't copy into the cloud. */
  leftOutOfBackups: [],
  isAppLeft: false,
});

/** The framework says these at every start, on real phones too. */
const USUAL_WORDS = /getViewManagerConfig\('getConstants'\)/;

/** What one run of the app brings to light. */
export const createDiary = () => {
  const lacking = new Map();
  const problems = [];
  return {
    problems,
    requests: [],
    /** Native functions that the app called and that are not played here: look at these before you blame the app. */
    lacking,
    noteLacking: (name) => lacking.set(name, (lacking.get(name) ?? 0) + 1),
    noteProblem: (text) => {
      if (!USUAL_WORDS.test(text)) problems.push(text);
    },
  };
};
