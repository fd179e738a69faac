/*
 * Keeps the navigation state of a development build in one database row, so that a reload can
 * start from it. Saving replaces the row; the hook reads it once after mounting and reports
 * isReady when the reading has ended, well or badly. In other builds nothing is read or written,
 * and isReady is true from the first render.
 */
import type { InitialState, NavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { openDatabase } from '@/platform/sql/sql';
import type { SqlDatabase } from '@/platform/sql/types';
import type { SavedNavigationState } from './savedNavigationStateTypes';

// A developer who reloads the app goes on where they were. Users always start on the home screen.
const isDevelopment = process.env.NODE_ENV === 'development';

const KEY = 'NAVIGATION_STATE_1';

const openStates = async (): Promise<SqlDatabase> => {
  const database = await openDatabase('navigation.db');
  // Runs at each opening, so that reading and saving can each come first.
  await database.execute(
    'CREATE TABLE IF NOT EXISTS navigation_state (key TEXT PRIMARY KEY NOT NULL, state TEXT NOT NULL)',
  );
  return database;
};

const readState = async (): Promise<InitialState | undefined> => {
  const database = await openStates();
  const [row] = await database.query<{ readonly state: string }>(
    'SELECT state FROM navigation_state WHERE key = ?',
    [KEY],
  );
  // Undefined while nothing has been saved.
  return row && JSON.parse(row.state);
};

export const useInitialNavigationState = (): SavedNavigationState => {
  const [saved, setSaved] = useState<SavedNavigationState>({ isReady: !isDevelopment });
  useEffect(() => {
    if (!isDevelopment) return;
    readState()
      .catch((error: unknown) => {
        // A failed query or unreadable JSON ends as no saved state, so that isReady still turns
        // true.
        captureException(error);
        return undefined;
      })
      .then((initialState) => setSaved({ isReady: true, initialState }));
  }, []);
  return saved;
};

export const persistNavigationState = (state: NavigationState | undefined): void => {
  if (!isDevelopment || !state) return;
  openStates()
    .then((database) =>
      database.execute('INSERT OR REPLACE INTO navigation_state (key, state) VALUES (?, ?)', [
        KEY,
        JSON.stringify(state),
      ]),
    )
    .catch((error: unknown) => console.error('Error saving navigation state to SQLite', error));
};
