/*
 * Runs the download process against a mocked file system and fake timers, to check retries, dead
 * hosts and the limit on space. Each test queues the images of one lesson, subscribes to
 * startDownloadProcess, lets time pass and compares the files in the store. Unsubscribing stops
 * the keeper.
 */
import { DOWNLOAD_LESSON_MEDIAS } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { offlineFiles } from '@/core/store/slices/offlineFiles.native';
import type { AppState } from '@/core/store/state/AppState';
import { configureStore } from '@/core/store/store';
import { startDownloadProcess } from './downloads.native';
import { removePriorityFromFilesWithId, updateAllowedMaxFileSize } from './evictions';

const mockDownload = jest.fn<Promise<void>, [string, string]>();
const mockRemove = jest.fn();
jest.mock('@/platform/files/files', () => ({
  CACHE_DIR: '/cache/',
  DOCUMENT_DIR: '/documents/',
  makeDirectory: async () => {},
  moveFile: async () => {},
  removeFile: async (path: string) => mockRemove(path),
  // A name that no store here knows, so the process should clear it away when it starts.
  listNames: () => ['left behind.jpg'],
  // Less the 200,000,000 bytes that getDiskLeft holds back, this leaves 800,000,000, so the disk
  // never sets the limit here.
  getFreeSpace: () => 1e9,
  // Every file counts 30 bytes, on which the sums of the last test rest.
  getFileInfo: async () => ({ exists: true, size: 30 }),
  downloadFile: (url: string, path: string) => mockDownload(url, path),
}));

const reduce = buildReducers();
const start = (...urls: readonly string[]) => {
  // The native slice is spread in last, so that it replaces whatever buildReducers made for
  // offlineFiles.
  const store = configureStore()((state: AppState | undefined, action) => ({
    ...reduce(state, action),
    offlineFiles: offlineFiles(state?.offlineFiles, action),
  }));
  const images = urls.map((url) => ({ type: 'site', url }));
  store.dispatch({ type: DOWNLOAD_LESSON_MEDIAS, payload: { _id: 'lesson', images } });
  return store;
};
/**
 * The async form also lets promises settle between timers, without which the awaited downloads
 * would not move on.
 */
const later = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  // Clears calls and behaviour of the test before. mockRemove keeps its calls, and only the first
  // test reads them.
  mockDownload.mockReset().mockResolvedValue(undefined);
});
afterEach(() => jest.useRealTimers());

it('keeps what came, asks again for what was lost, and never for what does not exist', async () => {
  const store = start('a.jpg', 'lost.jpg', 'gone.jpg');
  mockDownload.mockImplementation(async (url) => {
    if (url === 'gone.jpg') throw new Error('server returned HTTP 404');
    // The running call is already counted. With one request each for a.jpg and gone.jpg, lost.jpg
    // fails three times and comes with its fourth, the sixth in all.
    if (url === 'lost.jpg' && mockDownload.mock.calls.length < 6) throw new Error('The line is dead');
  });
  const downloads = store.dispatch(startDownloadProcess()).subscribe();
  // Checked without waiting, so the clearing must begin within the subscription itself.
  expect(mockRemove.mock.calls).toEqual([['/documents/offline/left behind.jpg']]);
  await later(60);
  expect([...store.getState().offlineFiles.files.keys()]).toEqual(['a.jpg']);

  await later(20_000);
  downloads.unsubscribe();
  expect([...store.getState().offlineFiles.files.keys()].sort()).toEqual(['a.jpg', 'lost.jpg']);
  expect(mockDownload.mock.calls.filter(([url]) => url === 'gone.jpg')).toHaveLength(1);
});

it('fetches everything else past files whose host is gone', async () => {
  // These are queued first, so a process that kept waiting for them would not reach the others
  // within the five seconds.
  const dead = Array.from({ length: 12 }, (_, index) => `dead/${index}.jpg`);
  const alive = Array.from({ length: 40 }, (_, index) => `alive/${index}.jpg`);
  const store = start(...dead, ...alive);
  mockDownload.mockImplementation(async (url) => {
    if (url.startsWith('dead')) throw new Error('Unable to resolve host');
  });
  const downloads = store.dispatch(startDownloadProcess()).subscribe();
  await later(5000);
  downloads.unsubscribe();
  expect([...store.getState().offlineFiles.files.keys()].sort()).toEqual(alive.sort());
});

it('keeps of a finished lesson what fits, and does not fetch the rest again', async () => {
  const store = start('a.jpg', 'b.jpg', 'c.jpg');
  const downloads = store.dispatch(startDownloadProcess()).subscribe();
  await later(60);
  // Three files of 30 bytes make 90, of which 60 may stay: two files. The long wait that follows
  // would reveal the third being fetched again.
  store.dispatch(updateAllowedMaxFileSize(60));
  store.dispatch(removePriorityFromFilesWithId('lesson'));
  await later(20_000);
  downloads.unsubscribe();

  const { files, cacheSizeUsed, priorityFilesToDownload } = store.getState().offlineFiles;
  expect([files.size, cacheSizeUsed, priorityFilesToDownload.size]).toEqual([2, 60, 0]);
});
