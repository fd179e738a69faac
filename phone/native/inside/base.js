// What every Expo module is made of. Runs in the app's world; `host` is what startPhone.mjs hands in.
(host) => {
  class EventEmitter {
    listeners = new Map();
    addListener(name, listener) {
      // A set, so the same function added twice is called once and goes with one removal.
      const known = this.listeners.get(name) ?? new Set();
      this.listeners.set(name, known.add(listener));
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name, listener) {
      this.listeners.get(name)?.delete(listener);
    }
    removeAllListeners(name) {
      this.listeners.delete(name);
    }
    listenerCount(name) {
      return this.listeners.get(name)?.size ?? 0;
    }
    emit(name, ...values) {
      // Goes through a copy, so listeners may come and go during the round. Each is wrapped by
      // itself: one that throws is noted and the next still runs.
      for (const listener of [...(this.listeners.get(name) ?? [])]) host.whileAlive(listener)(...values);
    }
    startObserving() {}
    stopObserving() {}
  }
  class NativeModule extends EventEmitter {}
  // Counts from 1 again at each start of the app, as this file is run anew then.
  let made = 0;
  class SharedObject extends EventEmitter {
    constructor() {
      super();
      made += 1;
      this.__expo_shared_object_id__ = made;
    }
    release() {}
  }
  class SharedRef extends SharedObject {}

  /** The library hands a view only what the view is known to have. */
  const VIEWS = {
    ExpoImage: {
      properties: 'source placeholder contentFit contentPosition tintColor transition recyclingKey',
      events: 'Load LoadStart Error Display Progress',
    },
    ExpoVideo: {
      properties: 'player nativeControls contentFit surfaceType',
      events: 'FullscreenEnter FullscreenExit FirstFrameRender',
    },
    ExpoCamera: {
      properties: 'facing mode ratio videoQuality barcodeScannerSettings barcodeScannerEnabled mute zoom',
      events: 'CameraReady MountError BarcodeScanned PictureSaved',
    },
    ExpoLinearGradient: { properties: 'colors locations startPoint endPoint dither', events: '' },
  };
  // Splitting an empty text gives one empty word, which the filter takes out.
  const list = (words = '') => words.split(' ').filter(Boolean);
  // `Load` becomes the attribute `onLoad` and the event `topLoad`, registered as `onLoad`. A view
  // without an entry gets two empty records.
  const describeView = (name) => {
    const { properties, events } = VIEWS[name] ?? {};
    const known = [...list(properties), ...list(events).map((event) => `on${event}`)];
    return {
      validAttributes: Object.fromEntries(known.map((property) => [property, true])),
      directEventTypes: Object.fromEntries(
        list(events).map((event) => [`top${event}`, { registrationName: `on${event}` }]),
      ),
    };
  };

  // Empty at first: startPhone.mjs adds what the other files return. That must be done before the
  // app asks for a module, as `complete` copies an entry only once.
  const modules = {};
  /** These exist in the maker's own test app alone, and libraries behave differently where they find them. */
  const FOREIGN = /^(ExpoUpdates|ExpoGo|ExpoDevMenu|ExpoDevLauncher)$/;

  /** A function that is not played here answers nothing. */
  const complete = (name) => {
    const module = new NativeModule();
    // Copying descriptors keeps getters as getters; a plain assign would read them here and keep
    // that one value.
    if (modules[name]) Object.defineProperties(module, Object.getOwnPropertyDescriptors(modules[name]));
    else host.diary.noteLacking(name);
    module.ViewPrototypes ??= { [name]: {} };
    return new Proxy(module, {
      get: (known, property) => {
        if (typeof property === 'symbol' || property in known) return known[property];
        // `await`, `JSON.stringify` and React look at these to tell what a value is, and a
        // function there would mislead them.
        if (['then', 'toJSON', '$$typeof'].includes(property)) return undefined;
        host.diary.noteLacking(`${name}.${property}`);
        // Some are classes, which packages extend as soon as they are read.
        return function lacking() {
          // With `new`, or from a subclass, it acts as an empty class. A plain call gives a
          // promise that is already resolved.
          return new.target ? this : Promise.resolve();
        };
      },
    });
  };

  const { device } = host;
  globalThis.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    getViewConfig: describeView,
    uuidv4: () => host.crypto.randomUUID(),
    cacheDir: `file://${device.folder}/cache/`,
    documentsDir: `file://${device.folder}/documents/`,
    reloadAppAsync: async () => {},
    modules: new Proxy(
      {},
      {
        get: (known, name) => {
          if (typeof name !== 'string' || FOREIGN.test(name)) return undefined;
          // Made at the first ask and kept, so a name leads to the same object throughout the run.
          known[name] ??= complete(name);
          return known[name];
        },
      },
    ),
  };
  return { SharedObject, modules };
};
