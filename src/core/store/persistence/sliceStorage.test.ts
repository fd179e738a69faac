/*
 * Runs slice storage against an in-memory device and the app's own reducers, to pin down which
 * slices a save writes and how their text reads back. A first save fills the device; after it,
 * actions go through the reducers and the test looks at the keys written since, or at the parsed
 * text. State, device and write log belong to one `start`, so no test sees those of another.
 */
import { Map } from 'immutable';
import { byId } from '@/core/model/testing/makers';
import type { Session } from '@/core/session/session';
import {
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_LATEST_ACCESSIBLE_LESSONS,
  FETCH_TRACKS,
  SAVE_LESSON_SHELL,
} from '@/core/store/actions/generalActionTypes';
import { FETCH_LESSON_SESSIONS } from '@/core/store/actions/memberActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { joinPieces, type KeyValueStore, type SessionTexts } from '@/platform/keyValueStore/types';
import { createSliceStorage } from './sliceStorage';

/**
 * Its mark `1` differs from the empty one that a new storage begins with, so the first save writes
 * every slice. Later saves carry the same mark and write just what changed.
 */
const SESSION = { startedAt: 1 } as Session;
const PREFIX = 'persist-root__';

const _id = 'a';
/** What the service answers each time that nothing has changed. */
const ANSWERS = (): readonly AppAction[] => [
  { type: FETCH_ALL_PRIVATE_LESSONS },
  { type: SAVE_LESSON_SHELL, lessons: Map() },
  { type: resolve(FETCH_ALL_PRIVATE_LESSONS), payload: { results: [] } },
  { type: resolve(FETCH_LATEST_ACCESSIBLE_LESSONS), payload: [_id] },
  { type: FETCH_LESSON_SESSIONS },
  {
    type: resolve(FETCH_LESSON_SESSIONS),
    payload: [{ _id, registrations: [{ _userId: 'b' }], code: undefined }],
  },
  { type: resolve(FETCH_TRACKS), payload: { results: [{ _id, icons: [{ url: '/a' }] }] } },
];

const start = async () => {
  const device = new globalThis.Map<string, string>();
  const writes: (readonly string[])[] = [];
  const saveSession = async ({ texts }: SessionTexts) => {
    writes.push([...texts.keys()].map((key) => key.slice(PREFIX.length)));
    for (const [key, text] of texts) device.set(key.slice(PREFIX.length), joinPieces(text));
    return true;
  };
  const keys = ['lessonsPrivate', 'lessonSession', 'tracks'] as const;
  const slices = createSliceStorage({ saveSession } as unknown as KeyValueStore, keys, () => {});
  const reduce = buildReducers();
  let state: AppState = reduce(undefined, { type: 'START' });
  const save = async (...actions: readonly AppAction[]) => {
    state = actions.reduce(reduce, state);
    await slices.save(state, SESSION);
    // Emptying the log makes each call report its own writes alone.
    return writes.splice(0).flat();
  };
  await save({ type: SAVE_LESSON_SHELL, lessons: byId({ _id }) }, ...ANSWERS());
  /** As it happens when the page rests. */
  const saveInTurns = async (...actions: readonly AppAction[]) => {
    state = actions.reduce(reduce, state);
    // The texts made here are taken up by the `save` below, as the state is still the same.
    await slices.prepare(() => state);
    return save();
  };
  return { save, saveInTurns, read: (slice: string) => JSON.parse(device.get(slice) ?? '{}') };
};

it('writes nothing after requests that brought nothing new, or failed', async () => {
  const { save } = await start();
  expect(await save(...ANSWERS())).toEqual([]);
  // In a request's status, `loading` and `loading-error` are passing values, so neither is news
  // against the saved slice.
  expect(await save({ type: FETCH_LESSON_SESSIONS }, { type: reject(FETCH_LESSON_SESSIONS) })).toEqual([]);
  const changed = { type: resolve(FETCH_LESSON_SESSIONS), payload: [{ _id, registrations: [] }] };
  expect(await save(...ANSWERS(), changed)).toEqual(['lessonSession']);
});

it('keeps that a list came and was empty, and never that one is on its way', async () => {
  const { save, read } = await start();
  const none = { type: resolve(FETCH_LESSON_SESSIONS), payload: [] };
  await save(none, { type: FETCH_LESSON_SESSIONS });
  expect(read('lessonSession')).toMatchObject({ lessonSessions: {} });
  expect(read('lessonSession').status).toBeUndefined();
  // The state last saved says `loading`, and `loading-success` is no passing value: the same empty
  // list is news this time.
  expect(await save(none)).toEqual(['lessonSession']);
  expect(read('lessonSession').status).toBe('loading-success');
});

it('writes many records whose keys are no texts as what can be read again', async () => {
  const { saveInTurns, read } = await start();
  // 60 is above the 50 records from which a map is written record by record. There a bare number
  // as key would give `{0:…}`, which `JSON.parse` rejects.
  const lessons = Map(
    Array.from({ length: 60 }, (_, index) => [index as unknown as string, { _id }] as const),
  );
  await saveInTurns({ type: SAVE_LESSON_SHELL, lessons });
  expect(read('lessonsPrivate').lessonsPrivate).toMatchObject({ 0: { _id }, 59: { _id } });
});

it('writes thousands of records in turns to the same text', async () => {
  const { saveInTurns, read } = await start();
  const lessons = Array.from({ length: 3000 }, (_, index) => ({
    _id: `"${index}`,
    title: 'x’'.repeat(index % 3) + 'é'.repeat(99),
  }));
  expect(await saveInTurns({ type: SAVE_LESSON_SHELL, lessons: byId(...lessons) })).toEqual([
    'lessonsPrivate',
  ]);
  const { lessonsPrivate, latestAccessibleLessonIds } = read('lessonsPrivate');
  expect(latestAccessibleLessonIds).toEqual([_id]);
  expect(lessonsPrivate).toEqual({ a: { _id }, ...byId(...lessons).toObject() });
});
