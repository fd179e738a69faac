import { readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { ensurePackages } from './lib/packages.mjs';

// Everything there is to test, from a fresh clone. The last line counts it all: "N passed, N failed".
await ensurePackages();

const { CHROMIUM_HELP, ensureChromium } = await import('./lib/chromium.mjs');
const { exportApp } = await import('./lib/exportApp.mjs');
const { exportForPhone, walkRoads } = await import('./lib/phoneRoads.mjs');
const { bin, ROOT } = await import('./lib/packages.mjs');
const { end, run } = await import('./lib/run.mjs');

const total = { passed: 0, failed: 0 };
const failures = [];

/** What ran, and of its single tests how many passed and which did not. */
const report = (name, { code, output, seconds }, { passed = 0, failed = 0, failedNames = [] } = {}) => {
  const isWhole = passed + failed === 0;
  total.passed += isWhole && code === 0 ? 1 : passed;
  total.failed += code === 0 ? failed : Math.max(failed, 1);
  const counts = isWhole ? '' : `, ${passed} passed, ${failed} failed`;
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds.toFixed(0)} s${counts})`);
  if (code !== 0) {
    console.log(output);
    failures.push(...(failedNames.length ? failedNames.map((test) => `${name}: ${test}`) : [name]));
  }
  return code === 0;
};

const readJson = (file) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  } finally {
    rmSync(file, { force: true });
  }
};

const resultFile = (name) => path.join(tmpdir(), `orva-${process.pid}-${name}.json`);

const whole = async (name, command, args) => report(name, await run(command, args));

const nameFailedTests = ({ name, assertionResults }) => {
  const file = path.relative(ROOT, name);
  const failed = assertionResults.filter(({ status }) => status === 'failed');
  return failed.length ? failed.map(({ fullName }) => `${file}: ${fullName}`) : [file];
};

const unitTests = async () => {
  const file = resultFile('unit');
  const result = await run(bin('jest'), ['--json', `--outputFile=${file}`, '--maxWorkers=4']);
  const {
    numPassedTests,
    numFailedTests,
    numRuntimeErrorTestSuites = 0,
    testResults = [],
  } = readJson(file) ?? {};
  return report('unit tests', result, {
    passed: numPassedTests,
    failed: (numFailedTests ?? 0) + numRuntimeErrorTestSuites,
    failedNames: testResults.filter(({ status }) => status === 'failed').flatMap(nameFailedTests),
  });
};

/** The titles of the browser tests that failed, of a file or of a group in one. */
const nameUnexpected = ({ file, specs = [], suites = [] }) => [
  ...specs.filter(({ ok }) => !ok).map(({ title }) => `${file}: ${title}`),
  ...suites.flatMap(nameUnexpected),
];

const browserTests = async () => {
  if (!report('browser build', await exportApp('web'))) return;
  const chromium = ensureChromium();
  if (!chromium) {
    report('browser tests', { code: 1, output: CHROMIUM_HELP, seconds: 0 });
    return;
  }
  const file = resultFile('browser');
  const result = await run(bin('playwright'), ['test', '-c', 'e2e', '--reporter=line,json'], {
    env: { CHROMIUM_PATH: chromium, PLAYWRIGHT_JSON_OUTPUT_NAME: file },
  });
  const { stats = {}, suites = [] } = readJson(file) ?? {};
  const { expected = 0, flaky = 0, unexpected = 0 } = stats;
  report('browser tests', result, {
    passed: expected + flaky,
    failed: unexpected,
    failedNames: suites.flatMap(nameUnexpected),
  });
};

/** Makes a phone's app, and gives the function that walks its roads. */
const preparePhone = async (name, os) => {
  if (!report(`${name} bundle`, await exportForPhone(os))) return () => {};
  const args = os === 'ios' ? ['--ios'] : [];
  return () => walkRoads({ args, onRoad: (result) => report(`${name}: ${result.name}`, result) });
};

const preparePhones = async () => [
  await preparePhone('Android', 'android'),
  await preparePhone('iPhone', 'ios'),
];

// What people do is tried in time that passes: browsers and phones would only take it from each other. The phones' apps are
// made while browsers are at work.
const quickChecks = Promise.all([
  whole('lint', bin('biome'), ['check', '.']),
  whole('types, browser', bin('tsc'), ['-p', 'tsconfig.json']),
  whole('types, phones', bin('tsc'), ['-p', 'tsconfig.native.json']),
]).then(unitTests);
const [, walks] = await Promise.all([browserTests(), quickChecks.then(preparePhones)]);
for (const walk of walks) await walk();

if (failures.length) console.log(`\nWhat failed:\n${failures.map((name) => `  ${name}`).join('\n')}`);
console.log(`${total.passed} passed, ${total.failed} failed`);
end(total.failed ? 1 : 0);
