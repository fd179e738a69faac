/** @jest-environment node */
import { Map } from 'immutable';
import { makeState } from '@/core/model/testing/makers';
import type { EditableTip } from '@/core/store/state/tips';
import { keepClips } from './keptClips';
import { removeLeftFiles } from './leftFiles';

/**
 * Jest lifts jest.mock above the imports and lets its factories use outer variables only if their
 * names begin with mock.
 */
const mockStored: Record<string, unknown> = {};
let mockKept: readonly string[] = [];
jest.mock('@/platform/keyValueStore/keyValueStore', () => ({
  deviceStorage: {
    getItem: async (key: string) => mockStored[key],
    setItem: async (key: string, text: string) => {
      // Text is parsed on writing because getItem has to hand back values: the code under test
      // casts them to arrays without parsing.
      mockStored[key] = JSON.parse(text);
    },
  },
}));
jest.mock('@/platform/journalStore/journalStore', () => ({
  journalStore: {
    readAll: async () => [
      {
        text: '{"title":"own words","video":[{"coverImageUrl":"own-file:b.jpg","assets":["own-file:c-1.mp4"]}]}',
      },
    ],
  },
}));
jest.mock('@/platform/ownFiles/ownFiles', () => ({
  removeOtherOwnFiles: async (kept: readonly string[]) => {
    mockKept = kept;
  },
}));

it('keeps the files of unsent work, and those that somebody else has still to upload', async () => {
  const tip: EditableTip = {
    cid: 'tip',
    tipsType: 'information',
    notion: { _id: 'page', name: '', icons: [{ url: '', localUrl: 'own-file:a.jpg' }] },
  };
  // No tip and no journal entry names filmed.mp4, so it is kept only through the clips stored
  // beside the tip.
  await keepClips('tip', [{ address: 'own-file:filmed.mp4', duration: 1000, ratio: 1 }]);
  await removeLeftFiles(makeState({ memberTips: { tips: Map({ tip }), tempTips: Map() } }));
  expect(mockKept).toEqual(['own-file:a.jpg', 'own-file:filmed.mp4', 'own-file:b.jpg', 'own-file:c-1.mp4']);

  // This session ends without tips. a.jpg stays because the first call stored its address with the
  // time, and entries younger than 30 days are carried over.
  await removeLeftFiles(makeState({ memberTips: { tips: Map(), tempTips: Map() } }));
  expect(mockKept).toContain('own-file:a.jpg');
});
