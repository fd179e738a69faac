/*
 * Builds endpoints: a method, a path and options become a `UrlBuilder`, and nothing is sent here.
 * The options are fixed when the endpoint is made, while the token, the preview and the acting
 * account are read from the context at each call, so one builder stays right when these change.
 * Each call encodes path, body and query and returns a `PreparedRequest`, whose flags decide how
 * the request helper queues it and ties it to a session.
 */
import type { PreparedRequest, RequestContext, Turn, UrlBuilder } from './types';

/** First words of the service's paths: each has a twin that answers in a preview. */
interface PathStarts {
  /** "user" */
  readonly segment: string;
  /** "users" */
  readonly segments: string;
  /** "member" */
  readonly memberSegment: string;
}

type QueryValue = string | number | boolean | readonly (string | number)[] | null | undefined;
type FormValue = string | number | boolean | null | undefined | Readonly<Record<string, unknown>>;

interface RequestOptions {
  /** Keys without a value are left out; an empty text is sent. */
  readonly query?: Readonly<Record<string, QueryValue>>;
  readonly body?: unknown;
  readonly form?: Readonly<Record<string, FormValue>>;
  readonly version?: number;
  /** Sent without a token. */
  readonly isPublic?: boolean;
  readonly timeout?: number;
  readonly isText?: boolean;
  readonly isLong?: boolean;
  /**
   * Counts for GET alone: the request helper sends other methods as `now`.
   */
  readonly turn?: Turn;
  /** Says for which account a member acts, if for one. */
  readonly isActing?: boolean;
}

/**
 * A function rather than a list, because only the context of the call tells whether the path
 * starts in a preview.
 */
type PathOf = (starts: PathStarts) => readonly string[];

const getPathStarts = ({ previewContext }: RequestContext): PathStarts =>
  previewContext
    ? { segment: 'preview', segments: 'preview', memberSegment: 'preview' }
    : { segment: 'user', segments: 'users', memberSegment: 'member' };

/** The one place where path segments are encoded. Whole segments of dots would climb out of the path. */
const encodeSegment = (segment: string, position: number, path: readonly string[]): string => {
  // An empty last segment is allowed and gives a closing slash: `['users', '']` becomes `users/`.
  // An empty one anywhere else throws.
  const isFinalSlash = segment === '' && position === path.length - 1;
  // Dots have to be caught here, since `encodeURIComponent` leaves them as they are.
  if (segment === '.' || segment === '..' || (segment === '' && !isFinalSlash)) {
    throw new Error(`Not a path of the service: ${path.join('/')}`);
  }
  // A slash inside an id becomes `%2F`, so the id stays one segment.
  return encodeURIComponent(segment);
};

/**
 * Tests for null and undefined alone: 0, false and an empty text count as given.
 */
const isGiven = <Value>(value: Value | null | undefined): value is Value =>
  value !== null && value !== undefined;

/**
 * A list repeats its key: `{ ids: [1, 2], page: null }` gives `?ids=1&ids=2`. An empty list leaves
 * its key out.
 */
const encodeQuery = (query: RequestOptions['query'] = {}): string => {
  const params = new URLSearchParams();
  for (const [key, value] of Object.entries(query)) {
    const values = Array.isArray(value) ? value : [value];
    for (const entry of values) if (isGiven(entry)) params.append(key, String(entry));
  }
  const text = params.toString();
  // With no parameter left the text is empty and is returned as it is, without a lone question
  // mark.
  return text && `?${text}`;
};

/**
 * An object as value is written one level deep, with its names in brackets: `{ user: { name: 'Al',
 * age: null } }` becomes `user[name]=Al`, the brackets percent-encoded.
 */
const encodeForm = (form: NonNullable<RequestOptions['form']>): string => {
  const params = new URLSearchParams();
  for (const [key, value] of Object.entries(form)) {
    if (!isGiven(value)) continue;
    if (typeof value !== 'object') params.append(key, String(value));
    else
      for (const [name, inner] of Object.entries(value))
        if (isGiven(inner)) params.append(`${key}[${name}]`, String(inner));
  }
  return params.toString();
};

/**
 * A form wins over a body when both are given. Only undefined means no body: null is sent as the
 * JSON text `null`.
 */
const encodeBody = ({
  body,
  form,
}: RequestOptions): Pick<PreparedRequest, 'body'> & { contentType?: string } => {
  if (form) return { body: encodeForm(form), contentType: 'application/x-www-form-urlencoded' };
  if (body !== undefined) return { body: JSON.stringify(body), contentType: 'application/json' };
  return {};
};

const endpoint =
  (method: PreparedRequest['method']) =>
  <Answer>(pathOf: PathOf, options: RequestOptions = {}): UrlBuilder<Answer> =>
  (apiUrl, context) => {
    const path = pathOf(getPathStarts(context)).map(encodeSegment).join('/');
    const { body, contentType } = encodeBody(options);
    const { actingUserId, actingAuthorisationId } = context;
    // The account's keys come last and replace keys of the same name in the query; `encodeQuery`
    // drops them when the context has none.
    const query = options.isActing
      ? { ...options.query, actingUserId, actingAuthorisationId }
      : options.query;
    // Optional fields are left out rather than set to undefined: the request helper spreads this
    // object over its default timeout, and an undefined one would wipe that out. `isPublic` both
    // withholds the token and sets `isNobodys`, which keeps the request out of the queue, the
    // session and the token renewal.
    return {
      method,
      url: `${apiUrl(options.version)}/${path}${encodeQuery(query)}`,
      headers: {
        accept: 'application/json',
        ...(contentType && { 'content-type': contentType }),
        ...(!options.isPublic && context.accessToken && { authorization: `Bearer ${context.accessToken}` }),
      },
      ...(body !== undefined && { body }),
      ...(options.timeout && { timeout: options.timeout }),
      ...(options.isPublic && { isNobodys: true }),
      ...(options.isText && { isText: true }),
      ...(options.isLong && { isLong: true }),
      ...(options.turn && { turn: options.turn }),
    };
  };

/** `get<Lesson>(({ segment }) => [segment, 'lessons', id])` is a whole endpoint. */
export const get = endpoint('GET');
export const post = endpoint('POST');
export const put = endpoint('PUT');
export const del = endpoint('DELETE');
export const head = endpoint('HEAD');
