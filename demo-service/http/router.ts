import type { Organisation } from '../content/organisations';
import type { Person } from '../content/people';
import type { Data, Fields } from '../data';
import type { Events } from '../events';

/** All that a call can know. */
export interface Call {
  readonly data: Data;
  readonly events: Events;
  readonly params: Readonly<Record<string, string>>;
  readonly query: Readonly<Record<string, string>>;
  readonly body: Fields;
  /** The service's own address, as the caller sees it. */
  readonly origin: string;
  readonly language: string;
  readonly token: string;
  /** Who asks. Public calls may be made by nobody. */
  readonly person: Person;
  readonly personId: string;
  readonly organisation: Organisation;
}

export type Handler = (call: Call) => unknown;

export interface Route {
  readonly method: string;
  readonly path: string;
  readonly handle: Handler;
  readonly isPublic: boolean;
}

export const route = (method: string, path: string, handle: Handler): Route => ({
  method,
  path,
  handle,
  isPublic: false,
});

export const publicRoute = (method: string, path: string, handle: Handler): Route => ({
  ...route(method, path, handle),
  isPublic: true,
});

/** The first segment comes in two forms: for learners, and for previews. */
const SEGMENTS: Readonly<Record<string, ReadonlySet<string>>> = {
  '{seg}': new Set(['user', 'preview']),
  '{segs}': new Set(['users', 'preview']),
  '{mem}': new Set(['member', 'preview']),
};

const split = (path: string): readonly string[] => path.split('/').filter(Boolean);

const match = (pattern: readonly string[], path: readonly string[]): Record<string, string> | undefined => {
  if (pattern.length !== path.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const given = path[index] ?? '';
    const allowed = SEGMENTS[part];
    if (allowed) {
      if (!allowed.has(given)) return undefined;
    } else if (part.startsWith('{')) params[part.slice(1, -1)] = decodeURIComponent(given);
    else if (part !== given) return undefined;
  }
  return params;
};

/** Fixed words win over identifiers, from left to right. */
const getRank = (pattern: readonly string[]): string =>
  pattern.map((part) => (part.startsWith('{') && !SEGMENTS[part] ? '1' : '0')).join('');

export const createRouter = (routes: readonly Route[]) => {
  const table = routes
    .map((item) => ({ ...item, pattern: split(item.path) }))
    .sort((one, other) => getRank(one.pattern).localeCompare(getRank(other.pattern)));

  return (method: string, path: string) => {
    const segments = split(path);
    for (const item of table) {
      const params = item.method === method ? match(item.pattern, segments) : undefined;
      if (params) return { ...item, params };
    }
    return undefined;
  };
};
