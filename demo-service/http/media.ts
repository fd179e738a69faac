/*
 * Hands out places for uploads, stores what arrives for them, and answers requests for media by
 * their address. An upload takes two calls: `offer` makes a name and notes it as expected, then
 * `take` accepts content for that name and crosses it off. `send` asks `find` for the content,
 * which comes from a folder, from memory, from a package zipped on demand or from a drawing made
 * on demand, and answers with the whole or with the range asked for.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import { zipSync } from 'fflate';
import { COURSE_PAGE } from '../../src/core/offline/coursePageName';
import { coursePage } from '../../src/rooms/player/content/packages/coursePage';
import { newId } from '../content/ids';
import { MEDIA } from '../content/media';
import { getDrawing } from '../media/drawings';

const OWN_FILES = path.join(__dirname, '../media/files');
const PACKAGES = path.join(__dirname, '../media/packages');
const TYPES: Readonly<Record<string, string>> = {
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  webp: 'image/webp',
  gif: 'image/gif',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  webm: 'video/webm',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  wav: 'audio/wav',
  vtt: 'text/vtt',
  html: 'text/html; charset=utf-8',
  js: 'text/javascript; charset=utf-8',
  xml: 'application/xml',
  pdf: 'application/pdf',
  zip: 'application/zip',
  glb: 'model/gltf-binary',
};

/** What could run scripts is taken from nobody. */
const NEVER_UPLOADED: ReadonlySet<string> = new Set(['svg', 'html', 'js', 'xml']);

/**
 * Looks the table up backwards, from type to ending. A type that is unknown or listed in
 * `NEVER_UPLOADED` gives `undefined`, so `offer` names the file `.bin` and `send` later serves it
 * as `application/octet-stream`.
 */
const getEnding = (mimeType: string): string | undefined =>
  Object.entries(TYPES).find(([ending, type]) => type === mimeType && !NEVER_UPLOADED.has(ending))?.[0];

/** Pages that others wrote get no hold on what lies at the same address, whichever window opens them. */
const SANDBOX = 'sandbox allow-scripts allow-forms allow-popups allow-modals';

/** Phones take a package home as a whole. */
const packUp = (folder: string): Buffer => {
  const names = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath, entry.name));
  // Names are taken relative to the folder, so the package's own files stand at the root of the
  // zip.
  const files = names.map((name) => [path.relative(folder, name), readFileSync(name)] as const);
  return Buffer.from(zipSync(Object.fromEntries(files)));
};

const findInPackage = (address: string): Buffer | undefined => {
  const [, whole] = /^packages\/([\w-]+)\.zip$/.exec(address) ?? [];
  if (whole) return packUp(path.join(PACKAGES, whole));
  // `packages/a/b/c.js` gives the folder `a` and the name `b/c.js`. Each segment of the name has
  // to start with a word character, so `..` never matches and the address finds nothing.
  const [, folder = '', name = ''] = /^packages\/([\w-]+)\/((?:\w[\w-]*\/)*\w[\w.-]*)$/.exec(address) ?? [];
  if (!folder) return undefined;
  // The course page comes from a constant in the code; the other names are read from the package's
  // folder.
  return name === COURSE_PAGE ? Buffer.from(coursePage) : read(path.join(PACKAGES, folder), name);
};

const read = (folder: string, name: string): Buffer | undefined => {
  try {
    return readFileSync(path.join(folder, name));
  } catch {
    // A missing file, or a name that belongs to a folder, becomes `undefined`, which `send` turns
    // into a 404.
    return undefined;
  }
};

/** The files below /media/: drawings, files of the demo, and what people uploaded. */
export class Media {
  private readonly inMemory = new Map<string, Buffer>();
  /**
   * Names that were offered and are not filled yet. They are kept in memory only, so an open offer
   * ends with the process even when uploads go to a folder.
   */
  private readonly expected = new Set<string>();

  /** Without a folder the uploads end with the service. */
  constructor(private readonly folder: string | undefined) {}

  /** A place for one file. Whoever knows its name may fill it, once. */
  offer(mimeType = 'image/jpeg'): { readonly signedRequest: string; readonly url: string } {
    const name = `${newId()}.${getEnding(mimeType) ?? 'bin'}`;
    this.expected.add(name);
    const url = `${MEDIA}uploads/${name}`;
    return { signedRequest: url, url };
  }

  take(address: string, content: Buffer): boolean {
    const name = address.replace(/^uploads\//, '');
    // `delete` tells whether the name was there, so checking it and using it up are one step: a
    // second upload to the same name gets `false`. This also means that only names made by `offer`
    // reach the disk.
    if (!this.expected.delete(name)) return false;
    if (this.folder) {
      mkdirSync(this.folder, { recursive: true });
      writeFileSync(path.join(this.folder, name), content);
    } else this.inMemory.set(name, content);
    return true;
  }

  private find(address: string): Buffer | undefined {
    const [, folder, name = ''] = /^(uploads|files)\/(\w[\w.-]*)$/.exec(address) ?? [];
    if (folder === 'files') return read(OWN_FILES, name);
    if (folder === 'uploads') return this.folder ? read(this.folder, name) : this.inMemory.get(name);
    if (address.startsWith('packages/')) return findInPackage(address);
    const drawing = getDrawing(address);
    return drawing === undefined ? undefined : Buffer.from(drawing);
  }

  send(address: string, request: IncomingMessage, response: ServerResponse): void {
    const content = this.find(address);
    // An empty file is an empty `Buffer`, which is truthy and goes on; only `undefined` ends here.
    if (!content) return void response.writeHead(404).end();
    // The host of the packages holds nothing else: there they may work as in a window of their own.
    const isAtHome = address.startsWith('packages/') && !request.headers.host?.startsWith('localhost');
    // Made from the bytes alone, so the tag stays the same over restarts and changes with the
    // content.
    const etag = `"${createHash('sha1').update(content).digest('base64url')}"`;
    const headers = {
      ...(!isAtHome && { 'content-security-policy': SANDBOX }),
      'content-type': TYPES[address.split('.').at(-1) ?? ''] ?? 'application/octet-stream',
      'x-content-type-options': 'nosniff',
      'cache-control': 'max-age=86400',
      'accept-ranges': 'bytes',
      etag,
    };
    // Whoever has a piece of another version wants the whole.
    const isSame = (request.headers['if-range'] ?? etag) === etag;
    // After a failed `if-range` the text is empty and matches nothing, so the whole file is sent.
    // Several ranges in one header do not match either.
    const asked = /^bytes=(\d*)-(\d*)$/.exec((isSame && request.headers.range) || '');
    if (!asked || (!asked[1] && !asked[2])) {
      response.writeHead(200, { ...headers, 'content-length': content.length }).end(content);
      return;
    }
    // "-500" are the last 500 bytes.
    const first = asked[1] ? Number(asked[1]) : Math.max(0, content.length - Number(asked[2]));
    // Of 1000 bytes, `bytes=200-` gives 200 to 999, `bytes=200-5000` is cut to the same, and
    // `bytes=-500` gives 500 to 999.
    const last = asked[1] && asked[2] ? Math.min(Number(asked[2]), content.length - 1) : content.length - 1;
    // A start at or behind the end, such as `bytes=1000-` for 1000 bytes, leaves nothing to send.
    if (first > last) {
      response.writeHead(416, { 'content-range': `bytes */${content.length}` }).end();
      return;
    }
    // `last` is itself part of the range, hence the `+ 1`: 0 to 99 are 100 bytes.
    response
      .writeHead(206, {
        ...headers,
        'content-range': `bytes ${first}-${last}/${content.length}`,
        'content-length': last - first + 1,
      })
      .end(content.subarray(first, last + 1));
  }
}
