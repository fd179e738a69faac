import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

// The bundler puts every module that two screens share into one file, which the first screen then waits for. That file
// would grow with each new screen. Here it becomes three: what the first screen needs, what home needs besides, and what
// comes along with the first other screen that needs it.

/** Where the bundler puts the scripts. */
export const FOLDER = '_expo/static/js/web';
/** The entry, and the one part that it always fetches. */
const FIRST_BUNDLES = /^(index|AppContent)-/;
/** What is drawn before anybody touches home. */
const HOME_BUNDLES =
  /^(DrawerLoggedNavigator|ExploringWidgets|SharedDeviceModals|BaseConfirmModal|ToastProvider)-/;
const COMMON_BUNDLE = /^__common-/;

const MODULE = /^__d\([\s\S]*\},(\d+),(\[[\d,null]*\]|\{[\s\S]*?\})\);?\s*$/;
/** `import()` as the bundler writes it: the place of the wanted module among the dependencies. */
const ASYNC_IMPORT = /\w+\(\w+\[\d+\]\)\(\w+\[(\d+)\],\w+\.paths/g;

const readDependencies = (text) => {
  const table = JSON.parse(text);
  if (Array.isArray(table)) return { places: Object.fromEntries(table.entries()), paths: {} };
  const { paths = {}, ...places } = table;
  return { places, paths };
};

const parseModule = (code) => {
  const [, id, table] = MODULE.exec(code) ?? [];
  if (id === undefined) throw new Error(`The bundler writes modules in a new way: ${code.slice(0, 80)}`);
  const { places, paths } = readDependencies(table);
  const later = new Set([...code.matchAll(ASYNC_IMPORT)].map(([, place]) => places[place]));
  const now = Object.values(places).filter((dependency) => dependency !== null && !later.has(dependency));
  return { id: Number(id), code, table, places, paths, now, later };
};

/** A bundle is some lines of its own, one module after the other, and the lines that start it. */
const parseBundle = (text) => {
  const statements = text.split(/\n(?=__d\(|__r\(|\/\/# )/);
  const isModule = (statement) => statement.startsWith('__d(');
  return {
    modules: statements.filter(isModule).map(parseModule),
    ending: statements.filter((statement) => !isModule(statement)).join('\n'),
  };
};

const printBundle = ({ modules, ending }) => [...modules.map(({ code }) => code), ending].join('\n');

/** Everything that runs when these modules run. */
const collect = (roots, byId) => {
  const found = new Set();
  const waiting = [...roots];
  while (waiting.length) {
    const id = waiting.pop();
    if (found.has(id) || !byId.has(id)) continue;
    found.add(id);
    waiting.push(...byId.get(id).now);
  }
  return found;
};

/** Tells a module where the ones are now that it fetches later. */
const withPaths = (module, getAddress) => {
  const moved = [...module.later].flatMap((id) => (getAddress(id) ? [[id, getAddress(id)]] : []));
  if (!moved.length) return module;
  const table = JSON.stringify({
    ...module.places,
    paths: { ...module.paths, ...Object.fromEntries(moved) },
  });
  return {
    ...module,
    code: module.code.replace(`,${module.id},${module.table})`, `,${module.id},${table})`),
  };
};

/**
 * The files of shared modules, by names that stand for their addresses: the files that name them keep their content, and
 * with it their own name, when the shared modules change. Each needs those before it.
 */
const SHARED = ['home', 'shared'];

/**
 * Lets the shared modules run before every bundle that needs them; all are fetched at the same time. A bundle that ran
 * without them would stay broken.
 */
const printLoader = (sharedAddresses) => `(function(load){
var shared=${JSON.stringify(sharedAddresses)},names=${JSON.stringify(SHARED)};
var fetchShared=function(count){return Promise.all(shared.slice(0,count).map(function(address){return load(address)}))};
return function(address){
var count=names.indexOf(address)+1;
if(count)return fetchShared(count);
count=/\\.(\\d)\\.js$/.exec(address);
if(!count)return load(address);
var hint=document.createElement("link");hint.rel="preload";hint.as="script";hint.href=address;document.head.appendChild(hint);
return fetchShared(+count[1]).then(function(){return load(address)})
}})`;

/** What each module calls for each of its exports, see `minify.cjs`. */
const EXPORTER =
  'var __export=function(target,name,get){Object.defineProperty(target,name,{enumerable:!0,get:get})};\n';

/** Where the bundler's own runtime names its loader. */
const LOADER = /(__loadBundleAsync`\]=)(\(0,\w+\.buildAsyncRequire\)\(\))/;

const hash = (text) => createHash('md5').update(text).digest('hex').slice(0, 10);

const readBundles = (folder) =>
  new Map(
    readdirSync(folder)
      .filter((name) => name.endsWith('.js') && !name.startsWith('__expo'))
      .map((name) => [name, parseBundle(readFileSync(path.join(folder, name), 'utf8'))]),
  );

/** The bundler names files by 32 signs of their content, and the first screen's script names all of them. */
const LONG_NAME = /-([0-9a-f]{10})[0-9a-f]{22}\.js/g;
const shortenNames = (text) => text.replace(LONG_NAME, '-$1.js');

const shortenFileNames = (outputFolder) => {
  const folder = path.join(outputFolder, FOLDER);
  const page = path.join(outputFolder, 'index.html');
  writeFileSync(page, shortenNames(readFileSync(page, 'utf8')));
  for (const name of readdirSync(folder).filter((file) => file.endsWith('.js'))) {
    const text = readFileSync(path.join(folder, name), 'utf8');
    rmSync(path.join(folder, name));
    writeFileSync(path.join(folder, shortenNames(name)), shortenNames(text));
  }
};

export const splitBundles = (outputFolder) => {
  shortenFileNames(outputFolder);
  const folder = path.join(outputFolder, FOLDER);
  const bundles = readBundles(folder);
  const names = [...bundles.keys()];
  const commonName = names.find((name) => COMMON_BUNDLE.test(name));
  const indexName = names.find((name) => name.startsWith('index-'));
  if (!commonName || !indexName) throw new Error('The bundler names its files in a new way.');

  const idsOf = (name) => bundles.get(name).modules.map(({ id }) => id);
  const byId = new Map(
    [...bundles.values()].flatMap(({ modules }) => modules.map((item) => [item.id, item])),
  );
  const collectFrom = (pattern) => collect(names.filter((name) => pattern.test(name)).flatMap(idsOf), byId);
  const first = collectFrom(FIRST_BUNDLES);
  const home = collectFrom(HOME_BUNDLES);
  const common = bundles.get(commonName);
  /** Which file a shared module goes to: 0 comes with the first screen, the others are counted as in SHARED. */
  const places = new Map(idsOf(commonName).map((id) => [id, first.has(id) ? 0 : home.has(id) ? 1 : 2]));
  const takeModules = (place) => common.modules.filter(({ id }) => places.get(id) === place);
  const countNeeded = (name) =>
    Math.max(0, ...[...collect(idsOf(name), byId)].map((id) => places.get(id) ?? 0));
  const others = names.filter((name) => name !== commonName && name !== indexName);
  /** A file's name tells how many of the shared ones it needs: the first screen then carries no list of it. */
  const newNames = new Map(
    others.map((name) => {
      const count = countNeeded(name);
      return [name, count ? name.replace(/js$/, `${count}.js`) : name];
    }),
  );
  const rename = (text) => text.replace(/[\w-]+\.js/g, (name) => newNames.get(name) ?? name);
  const print = (modules, ending) =>
    rename(
      printBundle({
        modules: modules.map((item) => withPaths(item, (id) => SHARED[places.get(id) - 1])),
        ending,
      }),
    );

  const write = (name, text) => writeFileSync(path.join(folder, name), text);
  const writeHashed = (start, text) => {
    const name = `${start}-${hash(text)}.js`;
    write(name, text);
    return name;
  };

  for (const name of others) {
    rmSync(path.join(folder, name));
    write(newNames.get(name), print(bundles.get(name).modules, bundles.get(name).ending));
  }

  const sharedNames = SHARED.map((name, index) =>
    writeHashed(`__${name}`, print(takeModules(index + 1), '')),
  );
  const loader = printLoader(sharedNames.map((name) => `/${FOLDER}/${name}`));
  const entry = print(bundles.get(indexName).modules, bundles.get(indexName).ending);
  if (!LOADER.test(entry)) throw new Error('The bundler names its loader in a new way.');
  if (!entry.includes('__export(')) throw new Error('The bundler writes exports in a new way.');

  const page = path.join(outputFolder, 'index.html');
  let html = readFileSync(page, 'utf8');
  for (const [oldName, label, text] of [
    [commonName, '__common', print(takeModules(0), common.ending)],
    [
      indexName,
      'index',
      EXPORTER + entry.replace(LOADER, (_all, start, load) => `${start}${loader}(${load})`),
    ],
  ]) {
    rmSync(path.join(folder, oldName));
    html = html.replaceAll(oldName, writeHashed(label, text));
  }
  writeFileSync(page, html);
};
