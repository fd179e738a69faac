import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { ROOT } from './packages.mjs';

const readBuild = () =>
  JSON.parse(
    readFileSync(path.join(ROOT, 'builds', `${process.env.ORVA_BUILD || 'demo-company'}.json`), 'utf8'),
  );

/** Where this build's requests go, when that is not where the page comes from. */
const getServices = ({ serviceUrl, crashReportUrl, analyticsUrl }) =>
  [process.env.EXPO_PUBLIC_SERVICE_URL || serviceUrl, crashReportUrl, analyticsUrl]
    .filter((address) => address && URL.canParse(address))
    .map((address) => new URL(address))
    .flatMap(({ protocol, host }) => [`${protocol}//${host}`, `${protocol.replace('http', 'ws')}//${host}`]);

/** The page's own few lines, by their fingerprint: no other text in the page is run. */
const getOwnLines = (page) =>
  [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
    ([, text]) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`,
  );

/**
 * Only the app's own files run as scripts, whatever a text or an address brings. Pictures, films, documents and pages of
 * lessons lie anywhere in the web.
 */
const getPolicy = (buildParameters, page) =>
  Object.entries({
    'default-src': ["'self'"],
    'script-src': ["'self'", ...getOwnLines(page)],
    'style-src': ["'self'", "'unsafe-inline'"],
    'img-src': ['*', 'data:', 'blob:'],
    'media-src': ['*', 'data:', 'blob:'],
    'font-src': ["'self'", 'data:'],
    'connect-src': [
      ...new Set(["'self'", 'https:', 'wss:', 'ws:', 'data:', 'blob:', ...getServices(buildParameters)]),
    ],
    'frame-src': ['http:', 'https:', 'blob:'],
    'worker-src': ["'self'", 'blob:'],
    'object-src': ["'none'"],
    'base-uri': ["'none'"],
    'form-action': ["'self'"],
  })
    .map(([kind, sources]) => `${kind} ${sources.join(' ')}`)
    .join('; ');

/** Writes into the exported page what depends on the organisation: the policy, and the colour that it starts in. */
export const finishPage = (outputFolder) => {
  const file = path.join(outputFolder, 'index.html');
  const { buildParameters, whiteBrandConfig } = readBuild();
  const { mainColor } = whiteBrandConfig.memberConfig.design;
  const exported = readFileSync(file, 'utf8');
  const policy = `<meta http-equiv="Content-Security-Policy" content="${getPolicy(buildParameters, exported)}" />`;
  const page = exported
    .replace('<meta charset="utf-8" />', (charset) => `${charset}\n    ${policy}`)
    .replace(/(#splash \{[^}]*[^-]color: )[^;]+/, (_all, start) => `${start}${mainColor}`);
  if (!page.includes(policy)) throw new Error('The page has no place for its policy.');
  writeFileSync(file, page);
};
