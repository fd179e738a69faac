/** @jest-environment node */
import { Map } from 'immutable';
import { makeState } from '@/core/model/testing/makers';
import type { EditableTip } from '@/core/store/state/tips';
import { cleanupTipForPublication, getTipsThatNeedToBeUpdated } from './saveTip';

const picture = { type: 'original' as const, localUrl: 'own-file:a.jpg', ratio: 2 };
const makeTip = (fields: Partial<EditableTip>, notion: object = {}): EditableTip => ({
  cid: 'tip',
  tipsType: 'information',
  ...fields,
  notion: { _id: 'page', name: 'Title', content: 'Text', ...notion },
});
const publish = { _canBePublished: true };
const film = (url?: string) => ({
  video: [
    { videoMetaData: { assets: [{ cid: 'a', url, localUrl: 'own-file:a.mp4' }], timeline: [{ cid: 'p' }] } },
  ],
});
const question = (choices: readonly object[]) => ({
  quizz: { questions: [{ _id: 'q', type: 'simple', title: 'Which?', choices }] },
});

it.each<[string, boolean, EditableTip]>([
  ['a draft that nobody saved', false, makeTip({})],
  ['an empty draft that was saved', true, makeTip({ _canBeSaved: true }, { name: '' })],
  ['a finished tip', true, makeTip(publish)],
  [
    'a tip whose picture is still on the device',
    false,
    makeTip(publish, { icons: [{ ...picture, url: '' }] }),
  ],
  ['a tip whose picture has arrived', true, makeTip(publish, { icons: [{ ...picture, url: 'https://a' }] })],
  ['a film that is still on the device', false, makeTip({ ...publish, tipsType: 'tips' }, film())],
  ['a film that has arrived', true, makeTip({ ...publish, tipsType: 'tips' }, film('https://a'))],
  ['a question without a description', true, makeTip({ ...publish, tipsType: 'question' }, { content: '' })],
  ['a tip whose question has no right answer', false, makeTip(publish, question([{ value: 0, name: 'A' }]))],
])('%s: goes out is %s', (_case, isSent, tip) => {
  const state = makeState({ memberTips: { tempTips: Map({ tip }) } });
  expect(getTipsThatNeedToBeUpdated(state)).toEqual(isSent ? [tip] : []);
});

it('publishes nothing that concerns the device alone', () => {
  const notion = { ...film('https://a'), ...question([]), icons: [{ ...picture, url: 'https://b' }] };
  const tip = makeTip({ ...publish, localUpdatedAt: 5, localCreatedAt: 4, status: 'draft' }, notion);
  const sent = cleanupTipForPublication(tip);
  expect(sent).toMatchObject({
    status: 'completed',
    notion: { name: 'Title', icons: [{ url: 'https://b' }] },
  });
  expect(JSON.stringify(sent)).not.toMatch(/own-file|_id|localUpdatedAt|localCreatedAt|_canBePublished/);
});
