import type { Middleware } from 'redux';
import type { Id } from '@/core/model/records/common';
import {
  FETCH_LESSON_CHAPTERS,
  LOGOUT,
  PERSIST_CHAPTERS,
  PULL_INITIAL_LESSON_FROM_DB,
  PULL_LESSONS_FROM_DB,
  SAVE_CHAPTERS,
  SAVE_INITIAL_LOADED_LESSONS_CHAPTERS,
  SAVE_LESSON_DISPLAYED,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppStore } from '@/core/store/store';
import type { AppAction } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';

// The chapters of lessons are large, and only few are open at a time: they lie in a database, and come when they are
// needed. A lesson that was once on the phone opens without a line.

interface ChapterRow {
  readonly id: Id;
  readonly chapter: string;
}

const FIRST_LESSONS = 10;

const withDatabase = createStatementQueue(async () => {
  const database = await openDatabase('tavolen-training-lesson-table.db', { isEncrypted: true });
  await database.execute('CREATE TABLE IF NOT EXISTS Chapters (id TEXT PRIMARY KEY NOT NULL, chapter)');
  return database;
});

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
};

/** Lessons whose text can't be read are left out: an empty value would wipe what the store has. */
const readChapters = (rows: readonly ChapterRow[]): Readonly<Record<Id, unknown>> =>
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
  const rows = await withDatabase((database) =>
    database.query<ChapterRow>('SELECT id, chapter FROM Chapters WHERE id = ?', [lessonId]),
  );
  if (!rows.length) return;
  store.dispatch({ type: SAVE_LESSON_DISPLAYED, lessonId });
  saveMissing(rows, store);
};

const pullFirstLessons = async (store: AppStore): Promise<void> => {
  const rows = await withDatabase((database) =>
    database.query<ChapterRow>(`SELECT id, chapter FROM Chapters LIMIT ${FIRST_LESSONS}`),
  );
  const displayedLessons = Object.fromEntries(rows.map(({ id }) => [id, id]));
  store.dispatch({ type: SAVE_INITIAL_LOADED_LESSONS_CHAPTERS, displayedLessons });
  saveMissing(rows, store);
};

const persist = (chapters: Readonly<Record<Id, unknown>> = {}): Promise<void> =>
  withDatabase((database) =>
    database.transaction(async (inner) => {
      for (const [id, ofLesson] of Object.entries(chapters)) {
        await inner.execute('INSERT OR REPLACE INTO Chapters (id, chapter) VALUES (?, ?)', [
          id,
          JSON.stringify(ofLesson),
        ]);
      }
    }),
  );

const work = (action: AppAction, store: AppStore): Promise<void> | undefined => {
  switch (action.type) {
    case PULL_LESSONS_FROM_DB:
      return store.getState().lessonsChapters.displayedLessons.has(action.lessonId)
        ? undefined
        : pullLesson(action.lessonId, store);
    case PULL_INITIAL_LESSON_FROM_DB:
      return pullFirstLessons(store);
    case PERSIST_CHAPTERS:
      return persist(action.chapters);
    case resolve(FETCH_LESSON_CHAPTERS):
      return action.payload?.chapters && persist({ [action.payload._id]: action.payload.chapters });
    case LOGOUT:
      return withDatabase((database) => database.execute('DELETE FROM Chapters'));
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
