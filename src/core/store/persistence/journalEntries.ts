import { captureException } from '@/platform/crashReporting/crashReporting';
import type { JournalChanges, JournalEntry } from '@/platform/journalStore/types';
import { getJournalKeeper } from './journalKeeper';

const DAY = 24 * 60 * 60 * 1000;

/** Work of somebody who never comes back to this device. */
const LONGEST_AGE = 30 * DAY;

/**
 * What somebody else left long ago goes, in two steps: one start notes (as a negative time) that it found the entry old,
 * and a start on a later day removes it. A clock that is wrong for once must not cost anybody their work.
 */
const findOutdated = (entries: readonly JournalEntry[], owner: string): JournalChanges => {
  const now = Date.now();
  const others = entries.filter((entry) => entry.owner !== owner);
  return {
    puts: others
      .filter(({ savedAt }) => savedAt > 0 && now - savedAt > LONGEST_AGE)
      .map((entry) => ({ ...entry, savedAt: -now })),
    deletes: others.filter(({ savedAt }) => savedAt < 0 && now + savedAt > DAY),
  };
};

/** All that a user made in an organisation and the service has not confirmed. */
export const readOwnEntries = async (owner: string): Promise<readonly JournalEntry[]> => {
  const entries = await getJournalKeeper().readAll();
  const outdated = findOutdated(entries, owner);
  if (outdated.puts.length || outdated.deletes.length)
    getJournalKeeper().write(outdated).catch(captureException);
  return entries.filter((entry) => entry.owner === owner);
};

/** The record of an entry; nothing when its text is damaged, which costs it alone. */
export const parseEntry = ({ slice, field, text }: JournalEntry): unknown => {
  try {
    return JSON.parse(text);
  } catch (error) {
    captureException(error, { damagedEntry: `${slice}/${field}` });
    return undefined;
  }
};
