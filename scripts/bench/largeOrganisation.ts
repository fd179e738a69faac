import type { ChangeAnswer } from '../../demo-service/answerCalls';
import type { LessonSession } from '../../src/core/model/records/tracks';

/** How many of each stand for one of the demo: 3,000 lessons, 2,000 tips, 300 tracks, 400 sessions. */
const COPIES = { lessons: 54, tips: 105, tracks: 23, sessions: 34, posts: 100 };
const PEOPLE_OF_SESSION = 30;

/** Identifiers of lessons, tracks, sessions, tips and posts. */
const IDS = /5eed(05|06|08|09|0a)0\d{5}|note-(?=\d)/g;

/** Copies have identifiers of their own, the same in each list: a lesson's copy stands in a copy of its track. */
const copyList = <Item>(items: readonly Item[], copy: number): readonly Item[] => {
  const rename = (found: string, kind?: string): string => {
    if (!kind) return `${found}${copy}-`;
    const number = kind === '06' ? copy % COPIES.tracks : copy;
    return number ? `5eed${kind}1${String(number).padStart(5, '0')}` : found;
  };
  return JSON.parse(JSON.stringify(items).replace(IDS, rename));
};

const copy = <Item>(items: readonly Item[], copies: number): readonly (readonly Item[])[] =>
  Array.from({ length: copies }, (_none, number) => (number ? copyList(items, number) : items));

const multiply = <Item>(items: readonly Item[], copies: number): readonly Item[] =>
  copy(items, copies).flat();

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

const inResults = (copies: number) => (written: unknown) => {
  const answer = written as { readonly results: List };
  return { ...answer, results: multiply(answer.results, copies) };
};

const inList = (copies: number) => (written: unknown) => multiply(written as List, copies);

const LISTS: readonly (readonly [RegExp, (written: unknown, query: URLSearchParams) => unknown])[] = [
  [/^user\/lessons\/private$/, inResults(COPIES.lessons)],
  [/^user\/(lessons\/private\/access|lesson-activity)$/, inList(COPIES.lessons)],
  [/^user\/tracks\/\d+\/\d+$/, inResults(COPIES.tracks)],
  [/^user\/tips$/, inList(COPIES.tips)],
  [
    /^user\/lesson-sessions\/all$/,
    (written) => {
      const [first = [], ...copies] = copy(
        (written as readonly LessonSession[]).map(fillSession),
        COPIES.sessions,
      );
      // Few run at the same time.
      return [...first, ...copies.flat().map((session) => ({ ...session, hasLive: false }))];
    },
  ],
  [
    /^user\/timeline-actions\/group-by-feeds$/,
    (written, query) =>
      Object.fromEntries(
        Object.entries(written as Readonly<Record<string, List>>).map(([feedId, posts]) => [
          feedId,
          multiply(posts, COPIES.posts).slice(0, Number(query.get('limit')) || undefined),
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
