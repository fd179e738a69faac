import type { Middleware } from 'redux';
import type { Id, Iso } from '@/core/model/records/common';
import type { Chapter, Lesson } from '@/core/model/records/lessons';
import { getSession, getWorkOwner } from '@/core/session/session';
import type { ChaptersByLesson } from '@/core/store/actionFields';
import {
  CHANGE_OWNER_MEMBER_ID,
  FETCH_LESSON_CHAPTERS,
  FETCH_LESSONS_ACCESS,
  LOGOUT,
  PERSIST_CHAPTERS,
  PULL_INITIAL_LESSON_FROM_DB,
  PULL_LESSONS_FROM_DB,
  SAVE_CHAPTERS,
  SAVE_INITIAL_LOADED_LESSONS_CHAPTERS,
  SAVE_LESSON_DISPLAYED,
  SETTLE_LESSONS_DATE,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppState } from '@/core/store/state/AppState';
import type { Cursor } from '@/core/store/state/common';
import type { AppStore } from '@/core/store/store';
import type { AppAction } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { SqlDatabase } from '@/platform/sql/types';
import { claimOfLesson } from './claims';
import { fileChanges } from './fileChanges';
import { withOfflineDatabase } from './offlineDatabase.native';
import { openedLessons } from './openedLessons.native';
import { keepOnlyLessons, replaceOwners, sweep } from './owners.native';

// The chapters of lessons are large, and only few are open at a time: they lie in a database, and come when they are
// needed. A lesson that was once on the phone opens without a line.

interface ChapterRow {
  readonly id: Id;
  readonly chapter: string;
}

const FIRST_LESSONS = 10;

const parse = (text: string): ChaptersByLesson[Id] | undefined => {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
};

/** Lessons whose text can't be read are left out: an empty value would wipe what the store has. */
const readChapters = (rows: readonly ChapterRow[]): ChaptersByLesson =>
  Object.fromEntries(
    rows.flatMap(({ id, chapter }) => {
      const chapters = parse(chapter);
      return chapters ? [[id, chapters] as const] : [];
    }),
  );

/** What the store holds already came later than what lies in the database. */
const saveMissing = (rows: readonly ChapterRow[], { dispatch, getState }: AppStore): void => {
  const { chapters } = getState().lessonsChapters;
  dispatch({ type: SAVE_CHAPTERS, chapters: readChapters(rows.filter(({ id }) => !chapters.has(id))) });
};

const pullLesson = async (lessonId: Id, store: AppStore): Promise<void> => {
  const rows = await withOfflineDatabase((database) =>
    database.query<ChapterRow>('SELECT id, chapter FROM Chapters WHERE id = ?', [lessonId]),
  );
  if (!rows.length) return;
  store.dispatch({ type: SAVE_LESSON_DISPLAYED, lessonId });
  saveMissing(rows, store);
};

const pullFirstLessons = async (store: AppStore): Promise<void> => {
  const rows = await withOfflineDatabase((database) =>
    database.query<ChapterRow>(`SELECT id, chapter FROM Chapters LIMIT ${FIRST_LESSONS}`),
  );
  const displayedLessons = Object.fromEntries(rows.map(({ id }) => [id, id]));
  store.dispatch({ type: SAVE_INITIAL_LOADED_LESSONS_CHAPTERS, displayedLessons });
  saveMissing(rows, store);
};

/** Lessons that are written in one statement. */
const PORTION = 100;

interface Persisted {
  readonly chapters: Readonly<Record<Id, unknown>>;
  /** They are of the list of the learner's lessons. */
  readonly isListed: boolean;
  /** They are all that has changed since then; null for the whole list. */
  readonly askedSince?: Iso | null;
}

/** The list may have been asked for from an earlier day on than the chapters are known up to, but from no later one. */
const moveCursor = async (
  database: SqlDatabase,
  holder: string,
  { since, locale }: Cursor,
  askedSince: Iso | null,
): Promise<void> => {
  if (askedSince)
    await database.execute('UPDATE cursors SET since = ?, locale = ? WHERE holder = ? AND since >= ?', [
      since,
      locale ?? null,
      holder,
      askedSince,
    ]);
  else
    await database.execute('INSERT OR REPLACE INTO cursors (holder, since, locale) VALUES (?, ?, ?)', [
      holder,
      since,
      locale ?? null,
    ]);
};

const findLesson = ({ lessonsPrivate, lessonsExternal, lessonsCatalog }: AppState, _id: Id): Lesson =>
  lessonsPrivate.lessonsPrivate.get(_id) ??
  lessonsExternal.lessons.get(_id) ??
  lessonsCatalog.lessons.get(_id) ?? { _id };

/** Chapters, the files that they name, and the day up to which lessons are known: all of it, or nothing. */
const persist = async ({ chapters, isListed, askedSince }: Persisted, state: AppState): Promise<void> => {
  const holder = getWorkOwner(getSession());
  if (!holder) return;
  const entries = Object.entries(chapters);
  const claims = entries.map(([_id, ofLesson]) =>
    claimOfLesson(findLesson(state, _id), Object.values(ofLesson as Record<Id, Chapter>)),
  );
  await withOfflineDatabase((database) =>
    database.transaction(async (inner) => {
      for (let start = 0; start < entries.length; start += PORTION)
        await inner.execute(
          'INSERT OR REPLACE INTO Chapters (id, chapter, isListed) SELECT key, value, ? FROM json_each(?)',
          [Number(isListed), JSON.stringify(Object.fromEntries(entries.slice(start, start + PORTION)))],
        );
      await replaceOwners(inner, {
        holder,
        claims,
        kind: isListed ? 'lesson' : 'opened',
        isWhole: askedSince === null,
        isUrgent: (lessonId) => openedLessons.has(lessonId),
      });
      if (askedSince !== undefined) await moveCursor(inner, holder, state.lessonsPrivate, askedSince);
      await sweep(inner);
    }),
  );
  fileChanges.next('many');
};

/** An empty answer takes nothing away: the service may fail to say. */
const keepOnly = async (lessonIds: readonly Id[]): Promise<void> => {
  const holder = getWorkOwner(getSession());
  if (!holder || !lessonIds.length) return;
  await withOfflineDatabase((database) =>
    database.transaction(async (inner) => {
      await inner.execute(
        'DELETE FROM Chapters WHERE isListed AND id NOT IN (SELECT value FROM json_each(?))',
        [JSON.stringify(lessonIds)],
      );
      await keepOnlyLessons(inner, holder, lessonIds);
      await sweep(inner);
    }),
  );
  fileChanges.next('many');
};

/** The lessons of the next person, or of the next organisation, come as a whole. */
const forgetLessons = (): Promise<void> =>
  withOfflineDatabase((database) =>
    database.transaction(async (inner) => {
      await inner.execute('DELETE FROM Chapters');
      await inner.execute('DELETE FROM cursors');
    }),
  );

/**
 * The phone may not have taken the last chapters of which the restored lists know. Lessons are then asked for from the day on
 * up to which all of it is here.
 */
const settleLessonsDate = async ({ dispatch, getState }: AppStore): Promise<void> => {
  const { since, locale } = getState().lessonsPrivate;
  const holder = getWorkOwner(getSession());
  if (!since || !holder) return;
  const [known] = await withOfflineDatabase((database) =>
    database.query<Cursor>('SELECT since, locale FROM cursors WHERE holder = ?', [holder]),
  );
  const isKnown = known?.since && known.locale === locale;
  if (!isKnown || known.since < since)
    dispatch({ type: SETTLE_LESSONS_DATE, since: isKnown ? known.since : null });
};

const work = (action: AppAction, store: AppStore): Promise<void> | undefined => {
  const { type, payload } = action;
  switch (type) {
    case REHYDRATE:
      return settleLessonsDate(store);
    case PULL_LESSONS_FROM_DB:
      return store.getState().lessonsChapters.displayedLessons.has(action.lessonId)
        ? undefined
        : pullLesson(action.lessonId, store);
    case PULL_INITIAL_LESSON_FROM_DB:
      return pullFirstLessons(store);
    case PERSIST_CHAPTERS:
      return persist(action as unknown as Persisted, store.getState());
    case resolve(FETCH_LESSON_CHAPTERS):
      return (
        payload?.chapters &&
        persist(
          {
            chapters: { [payload._id]: payload.chapters },
            isListed: store.getState().lessonsPrivate.lessonsPrivate.has(payload._id),
          },
          store.getState(),
        )
      );
    case resolve(FETCH_LESSONS_ACCESS):
      return keepOnly(payload ?? []);
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return forgetLessons();
    default:
      return undefined;
  }
};

/** Whoever dispatches one of its actions may wait until the database has done its part. */
export const sqlChapterMiddleware: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  const working = work(action as AppAction, store as unknown as AppStore);
  return working?.catch(captureException).then(() => result) ?? result;
};
