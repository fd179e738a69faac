// Phones have a second engine that moves things while the app is busy. Here its work runs in the app's own.

const COPIED = /\(0, \w+\.createSerializable\)\((function reactNativeWorklets_threadsNative)/g;

/** The library sends functions to the other engine as text. With one engine they are passed on as they are. */
export const passWorkletsOn = (bundle) => bundle.replace(COPIED, '(globalThis.__passOn)($1');

export const installWorklets = (realm, whileAlive) => {
  let made = 0;
  const answers = [
    [/^scheduleOnUI$/, () => (work) => typeof work === 'function' && whileAlive(work)()],
    [
      /^create(Serializable|Shareable|Synch|Worklet|Custom)/,
      () => (value) => {
        made += 1;
        return { __serializableRef: true, id: made, value };
      },
    ],
    [/^get.*Holder/, () => () => ({})],
  ];
  realm.__passOn = (worklet) => worklet;
  realm.__callMicrotasks = () => {};
  realm._getAnimationTimestamp = () => performance.now();
  // What it would move stands still.
  realm.__reanimatedModuleProxy = new Proxy({}, { get: () => () => undefined });
  realm.__workletsModuleProxy = new Proxy(
    {},
    {
      get: (_target, name) => {
        if (typeof name === 'symbol' || name === 'then') return undefined;
        const [, answer] = answers.find(([pattern]) => pattern.test(name)) ?? [];
        return answer?.() ?? (() => undefined);
      },
    },
  );
};
