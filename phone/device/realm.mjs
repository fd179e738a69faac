import vm from 'node:vm';

const FRAME = 32;
const NORMAL_PRIORITY = 3;

/** React's scheduler as the phone's engine offers it: one task after the other, each as soon as there is time. */
const createScheduler = (whileAlive) => {
  const schedule = (priority, callback) => {
    const task = { callback };
    const run = () => {
      const { callback: work } = task;
      task.callback = null;
      const rest = work && whileAlive(work)(false);
      if (typeof rest === 'function') schedule(priority, rest);
    };
    setTimeout(run, 0);
    return task;
  };
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: NORMAL_PRIORITY,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_getCurrentPriorityLevel: () => NORMAL_PRIORITY,
    unstable_now: () => performance.now(),
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => {},
    unstable_scheduleCallback: schedule,
    unstable_cancelCallback: (task) => {
      task.callback = null;
    },
  };
};

/**
 * A world of its own for the app, with what the phone's engine has and nothing of Node's. All that runs later goes
 * through `whileAlive`: an app that was killed does nothing any more.
 */
export const createRealm = ({ whileAlive, diary, log }) => {
  const context = vm.createContext({});
  const realm = vm.runInContext('globalThis', context);
  const timers = new Set();

  const timerWith =
    (set) =>
    (work, delay, ...values) => {
      const timer = set(
        whileAlive(() => work(...values)),
        delay,
      );
      timers.add(timer);
      return timer[Symbol.toPrimitive]();
    };
  const later = timerWith(setTimeout);
  const toText = (values) => values.map((value) => value?.stack ?? String(value)).join(' ');
  const say =
    (level) =>
    (...values) =>
      log(level, toText(values));

  Object.assign(realm, {
    global: realm,
    window: realm,
    self: realm,
    console: {
      log: say('log'),
      info: say('log'),
      debug: say('log'),
      trace: say('log'),
      warn: say('warn'),
      error: (...values) => {
        diary.noteProblem(toText(values));
        log('error', toText(values));
      },
    },
    setTimeout: later,
    setInterval: timerWith(setInterval),
    clearTimeout: (timer) => clearTimeout(timer),
    clearInterval: (timer) => clearInterval(timer),
    // Half as often as on a phone: other tests need the machine as well.
    requestAnimationFrame: (draw) => later(() => draw(performance.now()), FRAME),
    cancelAnimationFrame: (timer) => clearTimeout(timer),
    performance: { now: () => performance.now(), timeOrigin: performance.timeOrigin },
    TextDecoder,
    TextEncoder,
    atob,
    btoa,
    nativeLoggingHook: (message, level) => log(level > 1 ? 'warn' : 'log', message),
    nativeRuntimeScheduler: createScheduler(whileAlive),
    RN$Bridgeless: true,
    RN$useAlwaysAvailableJSErrorHandling: false,
    process: { env: {} },
  });
  const stop = () => {
    for (const timer of timers) clearTimeout(timer);
  };
  return { context, realm, stop };
};
