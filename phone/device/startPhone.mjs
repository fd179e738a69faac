/*
 * Brings up one run of the app inside the Node process and hands back the means to use, watch and
 * kill it. The compiled bundle runs in a realm of its own, whose globals must be in place first:
 * the tree's renderer, the module lookup, the worklets and the Expo modules. Callbacks into the
 * app are wrapped in `whileAlive`, which looks at the flag that `kill` turns off. The device
 * outlives the run, while diary, realm and modules are made afresh.
 */
import crypto from 'node:crypto';
import fs from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import vm from 'node:vm';
import { createAnimations } from '../native/animations.mjs';
import { createFrameworkModules } from '../native/frameworkModules.mjs';
import { createLine, createLineModules } from '../native/line.mjs';
import { createNativeViews } from '../native/nativeViews.mjs';
import { installWorklets, passWorkletsOn } from '../native/worklets.mjs';
import { createPerson } from '../person.mjs';
import { createShadowTree } from '../screen/shadowTree.mjs';
import { createDiary } from './device.mjs';
import { createRealm } from './realm.mjs';

const ROOT = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');
const INSIDE = path.join(ROOT, 'phone/native/inside');
const EXPO_MODULES = ['databases', 'files', 'media', 'players', 'system'];
const load = createRequire(path.join(ROOT, 'package.json'));

/**
 * A missing folder makes `name` false and a folder without a script makes it undefined, so both
 * end in the same message about building.
 */
const readBundle = (os) => {
  const folder = path.join(ROOT, `dist/phone-${os}/_expo/static/js/${os}`);
  const name = fs.existsSync(folder) && fs.readdirSync(folder).find((file) => file.endsWith('.js'));
  if (!name) throw new Error(`There is no bundle in ${folder}: npm run phone -- --build`);
  return fs.readFileSync(path.join(folder, name), 'utf8');
};

const scripts = new Map();
/** Compiled once for all starts of a run. */
const getScript = (os) => {
  // Keyed by system, so a bundle built anew while the process runs is not picked up.
  if (!scripts.has(os))
    scripts.set(os, new vm.Script(passWorkletsOn(readBundle(os)), { filename: `${os}.bundle` }));
  return scripts.get(os);
};

const createPermissions = ({ permissions, answers }) => {
  const tell = (name) => {
    const known = permissions[name];
    return {
      status: known === 'granted' ? 'granted' : known ? 'denied' : 'undetermined',
      granted: known === 'granted',
      canAskAgain: known === undefined || known === 'granted',
      expires: 'never',
    };
  };
  const ask = (name) => {
    // The first answer is written into the device's own record, so later starts find it and don't
    // look at `answers` again. With no entry in either, the result is "granted".
    permissions[name] ??= answers[name] ?? 'granted';
    return tell(name);
  };
  return { tell, ask };
};

/** Starts the app on a device. `kill` ends it as the system does: what it has not written is lost. */
export const startPhone = async (device, { log = () => {} } = {}) => {
  const diary = createDiary();
  let isAlive = true;
  const noteThrown = (kind, error) => {
    const text = `${kind}: ${error?.stack ?? error}`;
    diary.noteProblem(text);
    log('error', text);
  };
  /** Wraps whatever the phone calls in the app: errors are noted, and a dead app is left alone. */
  const whileAlive =
    (work) =>
    (...values) => {
      if (!isAlive) return undefined;
      try {
        // Only what is thrown at once is caught here. A promise that `work` returns goes out as it
        // is, and a failure that nobody handles ends up in `noteRejection`.
        return work(...values);
      } catch (error) {
        return noteThrown('thrown', error);
      }
    };

  const { context, realm, stop } = createRealm({ whileAlive, diary, log });
  const emitters = new Map();
  realm.RN$registerCallableModule = (name, get) => emitters.set(name, get);
  // The emitter is looked up at each call, because the app registers it only while the bundle
  // runs. An event before that is dropped without a word.
  const emit = whileAlive((name, ...values) =>
    emitters
      .get('RCTDeviceEventEmitter')?.()
      .emit(name, ...values),
  );

  // Views and tree need each other, so the tree is passed as a function. It must not be called
  // before `tree` below has its value: reading the constant earlier throws.
  const views = createNativeViews({ device, diary, emit, getTree: () => tree });
  const animations = createAnimations({
    whileAlive,
    emit,
    setProps: (tag, props) => tree.renderer.setNativeProps({ tag }, props),
  });
  const tree = createShadowTree({ device, whileAlive, views, onEvent: animations.follow });
  realm.nativeFabricUIManager = tree.renderer;

  const line = createLine({ device, diary });
  const getFrameworkModule = createFrameworkModules({
    device,
    diary,
    emit,
    whileAlive,
    // The tree must exist by now, since the screen modules read its `document` as soon as they are
    // built.
    getTree: () => tree,
    log,
  });
  const ownModules = {
    [device.os === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations.module,
    ...createLineModules({ line, device, emit, whileAlive, WebSocket: load('ws') }),
  };
  const getModule = (name) => ownModules[name] ?? getFrameworkModule(name);
  realm.__turboModuleProxy = getModule;
  realm.nativeModuleProxy = new Proxy({}, { get: (_target, name) => getModule(String(name)) });
  installWorklets(realm, whileAlive);

  const { exp: manifest } = load('@expo/config').getConfig(ROOT, {
    isPublicConfig: true,
    skipSDKVersionRequirement: true,
  });
  const host = {
    Buffer,
    SQL: await load('sql.js')(),
    crypto,
    device,
    diary,
    fs,
    isAlive: () => isAlive,
    /** What a dead app still tries to write or delete stays as it was. */
    needLife: () => {
      if (!isAlive) throw new Error('The app has ended');
    },
    line,
    manifest: JSON.stringify(manifest),
    path,
    permissions: createPermissions(device),
    whileAlive,
  };
  /** These files are a function each. Run in the app's world, so that their classes and errors are the app's own. */
  const runInside = (name, ...values) =>
    vm.runInContext(fs.readFileSync(path.join(INSIDE, `${name}.js`), 'utf8'), context, {
      filename: `${name}.js`,
    })(host, ...values);
  // Has to run first: it sets `expo` in the realm and makes the `modules` record that the files
  // below add to.
  const base = runInside('base');
  for (const name of EXPO_MODULES) Object.assign(base.modules, runInside(name, base));

  const noteRejection = (error) => {
    if (isAlive) noteThrown('unhandled', error);
  };
  // This listens to the whole process, so `kill` has to take it off again. While it is there, Node
  // doesn't end the process over an unhandled rejection.
  process.on('unhandledRejection', noteRejection);
  getScript(device.os).runInContext(context);
  realm.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1);

  const kill = () => {
    // The flag falls first, so that wrapped callbacks set off by the steps below find a dead app.
    isAlive = false;
    stop();
    animations.stop();
    line.hangUp();
    process.off('unhandledRejection', noteRejection);
  };
  const person = createPerson({
    device,
    emit,
    tree,
    views,
    expo: realm.expo,
    scheme: [manifest.scheme].flat()[0],
  });
  return { ...person, device, diary, emit, kill, line, realm, tree, views };
};
