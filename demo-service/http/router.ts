import type { Organisation } from '../content/organisations';
import type { Person } from '../content/people';
import type { Data, Fields } from '../data';
import type { Events } from '../events';
import type { Media } from './media';
import { Refusal } from './refusal';

/** What a call knows when nobody needs to be signed in. */
export interface PublicCall {
  readonly data: Data;
  readonly events: Events;
  readonly media: Media;
  readonly params: Readonly<Record<string, string>>;
  readonly query: Readonly<Record<string, string>>;
  readonly body: Fields;
  /** All values of a key of the query, however they were written. */
  readonly getList: (key: string) => readonly string[];
  /** The service's own address, as the caller sees it. */
  readonly origin: string;
  readonly language: string;
}

export interface Call extends PublicCall {
  /** Who asks. */
  readonly person: Person;
  readonly organisation: Organisation;
  /** Whoever belongs to several organisations names one, once it is chosen. */
  readonly isOrganisationChosen: boolean;
}

interface Address {
  readonly method: string;
  readonly path: string;
}

export type Route = Address &
  (
    | { readonly isPublic: false; readonly handle: (call: Call) => unknown }
    | { readonly isPublic: true; readonly handle: (call: PublicCall) => unknown }
  );

export const route = (method: string, path: string, handle: (call: Call) => unknown): Route => ({
  method,
  path,
  handle,
  isPublic: false,
});

export const publicRoute = (method: string, path: string, handle: (call: PublicCall) => unknown): Route => ({
  method,
  path,
  handle,
  isPublic: true,
});

/** The first segment comes in two forms: for learners, and for previews. */
const SEGMENTS: Readonly<Record<string, ReadonlySet<string>>> = {
  '{seg}': new Set(['user', 'preview']),
  '{segs}': new Set(['users', 'preview']),
  '{mem}': new Set(['member', 'preview']),
};

const split = (path: string): readonly string[] => path.split('/').filter(Boolean);

const decode = (segment: string): string => {
  try {
    return decodeURIComponent(segment);
  } catch {
    throw new Refusal(400, { message: 'The path cannot be read' });
  }
};

const match = (pattern: readonly string[], path: readonly string[]): Record<string, string> | undefined => {
  if (pattern.length !== path.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const given = path[index] ?? '';
    const allowed = SEGMENTS[part];
    if (allowed) {
      if (!allowed.has(given)) return undefined;
    } else if (part.startsWith('{')) params[part.slice(1, -1)] = given;
    else if (part !== given) return undefined;
  }
  for (const [name, value] of Object.entries(params)) params[name] = decode(value);
  return params;
};

/** Fixed words win over identifiers, from left to right. */
const getRank = (pattern: readonly string[]): string =>
  pattern.map((part) => (part.startsWith('{') && !SEGMENTS[part] ? '1' : '0')).join('');

export type FoundRoute = Route & { readonly params: Readonly<Record<string, string>> };

export const createRouter = (routes: readonly Route[]) => {
  const table = routes
    .map((item) => ({ item, pattern: split(item.path) }))
    .sort((one, other) => getRank(one.pattern).localeCompare(getRank(other.pattern)));

  return (method: string, path: string): FoundRoute | undefined => {
    const segments = split(path);
    for (const { item, pattern } of table) {
      const params = item.method === method ? match(pattern, segments) : undefined;
      if (params) return { ...item, params };
    }
    return undefined;
  };
};
