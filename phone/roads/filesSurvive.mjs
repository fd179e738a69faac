/*
 * Puts the app's offline store under stress against a local HTTP server, then compares what the
 * server's lessons name, what the phone's file table lists and what lies in the folder. The server
 * keeps lessons and files in two Maps, which are altered between runs of the app. One seeded
 * generator drives the changes, the sleeps and the broken lines alike. The line is mended before
 * the comparison.
 */
import assert from 'node:assert/strict';
import fs from 'node:fs';
import { createServer } from 'node:http';
import { createRequire } from 'node:module';
import path from 'node:path';
import { HOME } from '../person.mjs';

const ENDS = 50;
const LESSONS = 8;
const require = createRequire(import.meta.url);

/**
 * The product stays below 2^53, so it is exact. A state of 0 would stay 0 for good, so the seed
 * must not be 0. With seed 7 the first state is 337,897, and a most of 8 gives 1.
 */
const createRandom = (seed) => {
  let state = seed;
  return (most) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % most;
  };
};

/** An organisation that goes on changing its lessons and their pictures and films. */
const openOrganisation = async (random) => {
  const files = new Map();
  const lessons = new Map();
  let moment = 0;
  const getFile = (name) => {
    // Each version is full of a byte of its own.
    if (!files.has(name)) files.set(name, { version: 1, size: 2000 + random(200_000) });
    return files.get(name);
  };
  const server = createServer(({ url, headers }, response) => {
    const { pathname, searchParams } = new URL(url, 'http://here');
    if (pathname.endsWith('/access')) {
      response.setHeader('content-type', 'application/json');
      return void response.end(JSON.stringify([...lessons.keys()]));
    }
    if (pathname.endsWith('/private')) {
      const since = searchParams.get('since') ?? '';
      // ISO times of equal length sort as text in order of time, and a missing since lets every
      // lesson through. A deleted lesson just stops appearing here, so it is the access list that
      // reveals it.
      const results = [...lessons.values()].filter(({ lastUpdate }) => lastUpdate > since);
      response.setHeader('content-type', 'application/json');
      return void response.end(JSON.stringify({ results }));
    }
    const { version, size } = getFile(pathname);
    const etag = `"${version}"`;
    const [, from] = /^bytes=(\d+)-$/.exec(headers.range ?? '') ?? [];
    // A download goes on only if the file is still the version it began with. With a size of 5000,
    // bytes=2000- and a matching if-range bring 206 and the last 3000 bytes; after a change the
    // answer is 200 and the whole file.
    const start = from && headers['if-range'] === etag ? Number(from) : 0;
    response.writeHead(start ? 206 : 200, {
      etag,
      'content-type': 'image/jpeg',
      'content-length': size - start,
      ...(start && { 'content-range': `bytes ${start}-${size - 1}/${size}` }),
    });
    response.end(Buffer.alloc(size - start, version));
  });
  await new Promise((done) => server.listen(0, done));
  const address = `http://localhost:${server.address().port}`;

  const publish = () => {
    moment += 1;
    const _id = (0xabc000 + random(LESSONS)).toString(16).padStart(24, '0');
    const images = Array.from({ length: 1 + random(4) }, () => ({
      type: 'site',
      url: `${address}/files/${random(40)}.jpg`,
    }));
    const lastUpdate = new Date(Date.UTC(2026, 0, 1) + moment * 60_000).toISOString();
    const chapters = [{ _id: `${_id.slice(0, 23)}f`, title: 'One', iconsPreview: images, contentPages: [] }];
    lessons.set(_id, { _id, title: `Lesson ${moment}`, status: 'online', lastUpdate, chapters });
  };
  const steps = [
    publish,
    publish,
    () => lessons.delete([...lessons.keys()][random(LESSONS)]),
    () => {
      // Only files that were already asked for are in the map, so a higher draw changes nothing.
      // The address stays the same: the etag tells the versions apart.
      const file = [...files.values()][random(40)];
      if (file) Object.assign(file, { version: file.version + 1, size: 2000 + random(200_000) });
    },
  ];
  for (let count = 0; count < LESSONS; count += 1) publish();
  return {
    address,
    change: () => steps[random(steps.length)](),
    getWanted: () =>
      [...new Set([...lessons.values()].flatMap(({ chapters }) => chapters[0].iconsPreview))]
        .map(({ url }) => url)
        .filter((url, index, all) => all.indexOf(url) === index)
        .sort(),
    close: () => server.close(),
  };
};

const readTable = async ({ folder }) => {
  const whole = fs.readFileSync(path.join(folder, 'SQLite/tavolen-training-lesson-table.db'));
  const SQL = await require('sql.js')();
  // sql.js needs the SQLite header at the very start, so whatever the file holds before it is cut
  // off.
  const database = new SQL.Database(whole.subarray(whole.indexOf('SQLite format')));
  const [{ values } = { values: [] }] = database.exec('SELECT address, state, name, size FROM files');
  return values.map(([address, state, name, size]) => ({ address, state, name, size }));
};

/**
 * The app is ended fifty times while it downloads on a bad line, and what is wanted changes meanwhile. In the end every wanted
 * file is there, whole, once, and no other.
 */
export default async ({ start, device }) => {
  const random = createRandom(Number(process.env.SEED ?? 7));
  const organisation = await openOrganisation(random);
  device.findAddress = (address) => {
    const [, asked] = /\/lessons(\/private(?:\/access)?(?:\?.*)?)$/.exec(address) ?? [];
    return asked ? `${organisation.address}${asked}` : address;
  };
  let phone = await start();
  await phone.signIn();
  device.bytesPerSecond = 200_000;
  device.isLineBroken = () => random(40) === 0;
  for (let end = 0; end < ENDS; end += 1) {
    await phone.sleep(random(4000));
    phone.kill();
    // The change falls between two runs, so the app can learn of it only from the next start on.
    organisation.change();
    phone = await start();
    if (end % 10 === 0) await phone.see(HOME, 40_000);
  }

  device.bytesPerSecond = 0;
  device.isLineBroken = () => false;
  phone.kill();
  phone = await start();
  await phone.see(HOME, 40_000);
  let rows = [];
  const isQuiet = () => rows.length > 0 && rows.every(({ state }) => state === 'here');
  // At least five rounds pass, because a table left by the run before may look finished until this
  // start has learned of the last change.
  for (let wait = 0; wait < 60 && (wait < 5 || !isQuiet()); wait += 1) {
    await phone.sleep(1000);
    rows = await readTable(device);
  }
  const own = rows.filter(({ address }) => address.startsWith(organisation.address));
  assert.deepEqual(own.map(({ address }) => address).sort(), organisation.getWanted(), 'the wanted files');
  const folder = path.join(device.folder, 'documents/offline');
  const sizes = Object.fromEntries(
    fs.readdirSync(folder).map((name) => [name, fs.statSync(path.join(folder, name)).size]),
  );
  assert.deepEqual(sizes, Object.fromEntries(rows.map(({ name, size }) => [name, size])), 'what lies there');
  for (const { name } of own) {
    // A version repeats one byte, so a download carried on across a change from version 1 to 2
    // would hold two values.
    const bytes = new Set(fs.readFileSync(path.join(folder, name)));
    assert.equal(bytes.size, 1, `${name} is made of two versions`);
  }
  organisation.close();
};
