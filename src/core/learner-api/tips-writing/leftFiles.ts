import { getEditTipList } from '@/core/model/tip/editTips';
import { whenJournaled } from '@/core/store/persistence/journal';
import type { AppState } from '@/core/store/state/AppState';
import { journalStore } from '@/platform/journalStore/journalStore';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { removeOtherOwnFiles } from '@/platform/ownFiles/ownFiles';
import { OWN_FILES_IN_TEXT } from '@/platform/ownFiles/types';
import { getFilesToUpload } from './editTipActions';
import { readClips } from './keptClips';

interface LeftFile {
  readonly address: string;
  readonly since: number;
}

const KEY = 'files-of-saved-drafts';
const LONGEST_AGE = 30 * 24 * 60 * 60 * 1000;

/** The service has their drafts already, but not the files: their author uploads them after the next sign-in. */
const rememberWaiting = async (state: AppState): Promise<readonly string[]> => {
  const now = Date.now();
  const earlier = ((await deviceStorage.getItem(KEY)) as readonly LeftFile[] | undefined) ?? [];
  const tips = [...getEditTipList(state).values()];
  // Their author finds these again, too, when the tip is opened the next time.
  const clips = (await Promise.all(tips.map(({ cid }) => readClips(cid)))).flat();
  const waiting = [
    ...tips.flatMap(getFilesToUpload).map(({ sourceFilePath }) => sourceFilePath),
    ...clips.map(({ address }) => address),
  ].map((address) => ({ address, since: now }));
  const all = [...earlier.filter(({ since }) => now - since < LONGEST_AGE), ...waiting];
  await deviceStorage.setItem(KEY, JSON.stringify(all));
  return all.map(({ address }) => address);
};

/** After a session only those films and pictures stay that are still to be sent, whoever's they are. */
export const removeLeftFiles = async (lastState: AppState): Promise<void> => {
  const waiting = await rememberWaiting(lastState);
  await whenJournaled();
  const entries = await journalStore.readAll();
  const named = entries.flatMap(({ text }) => text.match(OWN_FILES_IN_TEXT) ?? []);
  await removeOtherOwnFiles([...waiting, ...named]);
};
