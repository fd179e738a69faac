import type { ChangeAnswer } from '../../demo-service/answerCalls';
import { tracks } from '../../demo-service/content/tracks';
import type { LessonSession } from '../../src/core/model/records/tracks';

const LESSONS = 3000;
const TIPS = 2000;
/** Of all tracks: some 300 tracks. */
const TRACK_COPIES = 23;
const SESSIONS = 400;
const PEOPLE_OF_SESSION = 30;
const POSTS = 3000;

/** Identifiers of lessons, tracks, sessions, tips and posts. */
const IDS = /5eed(05|06|08|09|0a)0\d{5}|note-(?=\d)/g;

/** Copies have identifiers of their own, the same in each list: a lesson's copy stands in a copy of its track. */
const copyList = <Item>(items: readonly Item[], copy: number): readonly Item[] => {
  const rename = (found: string, kind?: string): string => {
    if (!kind) return `${found}${copy}-`;
    const number = kind === '06' ? copy % TRACK_COPIES : copy;
    return number ? `5eed${kind}1${String(number).padStart(5, '0')}` : found;
  };
  return JSON.parse(JSON.stringify(items).replace(IDS, rename));
};

const multiply = <Item>(items: readonly Item[], size: number): readonly Item[] => {
  const copies = items.length ? Math.ceil(size / items.length) : 1;
  return Array.from({ length: copies }, (_none, copy) => (copy ? copyList(items, copy) : items))
    .flat()
    .slice(0, size);
};

const COLLEAGUES: NonNullable<LessonSession['registrations']> = Array.from(
  { length: PEOPLE_OF_SESSION },
  (_none, index) => {
    const person = { _id: `colleague-${index}`, firstName: 'Colleague', lastName: `Number ${index}` };
    const userImg = [{ url: '/media/portraits/Colleague.svg', ratio: 1 }];
    return {
      _userId: person._id,
      user: { ...person, alias: person.firstName, displayName: person.lastName, userImg },
      registrationDate: '2026-01-05T08:00:00.000Z',
      isSigned: false,
      validations: { status: 'confirmed', managers: [] },
    };
  },
);

const fillSession = (session: LessonSession): LessonSession => {
  const registrations = [...(session.registrations ?? []), ...COLLEAGUES].slice(0, PEOPLE_OF_SESSION);
  const registrationData = registrations.flatMap(({ user, isSigned }) =>
    user ? [{ ...user, isSigned }] : [],
  );
  return { ...session, registrations, registrationData };
};

type List = readonly object[];

const inResults = (size: number) => (written: unknown) => {
  const answer = written as { readonly results: List };
  return { ...answer, results: multiply(answer.results, size) };
};

const inList = (size: number) => (written: unknown) => multiply(written as List, size);

const LISTS: readonly (readonly [RegExp, (written: unknown, query: URLSearchParams) => unknown])[] = [
  [/^user\/lessons\/private$/, inResults(LESSONS)],
  [/^user\/(lessons\/private\/access|lesson-activity)$/, inList(LESSONS)],
  [/^user\/tracks\/\d+\/\d+$/, inResults(TRACK_COPIES * tracks.length)],
  [/^user\/tips$/, inList(TIPS)],
  [
    /^user\/lesson-sessions\/all$/,
    (written) => multiply((written as readonly LessonSession[]).map(fillSession), SESSIONS),
  ],
  [
    /^user\/timeline-actions\/group-by-feeds$/,
    (written, query) =>
      Object.fromEntries(
        Object.entries(written as Readonly<Record<string, List>>).map(([feedId, posts]) => [
          feedId,
          multiply(posts, Number(query.get('limit')) || POSTS),
        ]),
      ),
  ],
];

const latest = new Map<string, { readonly source: string; readonly answer: unknown }>();

/** Makes the demo's organisation one with 3,000 lessons. What has not changed since the last answer stays away. */
export const enlarge: ChangeAnswer = (path, written, query) => {
  const change = LISTS.find(([address]) => address.test(path))?.[1];
  if (!change) return written;
  const source = `${query.get('limit')} ${JSON.stringify(written)}`;
  const known = latest.get(path);
  if (known?.source === source) return known.answer;
  const answer = change(written, query);
  latest.set(path, { source, answer });
  return answer;
};

/** Copying takes seconds, which no real service needs: whoever measures asks for these first. */
export const SLOW_ANSWERS = ['user/lessons/private', 'user/lesson-sessions/all', 'user/tips'];
