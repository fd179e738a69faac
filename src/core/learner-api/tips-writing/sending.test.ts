/** @jest-environment node */
import { Map } from 'immutable';
import { makeState } from '@/core/model/testing/makers';
import { CREATE_OR_UPDATE_TIP, CREATE_TIP_LOCAL } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import type { EditableTip } from '@/core/store/state/tips';
import { configureStore } from '@/core/store/store';
import { editNotion, finishEditing, setOpenTip } from './editTipActions';
import { cleanupTipForPublication, getTipsThatNeedToBeUpdated } from './saveTip';
import { dropTipChanges, leaveTip } from './tipChoices';

/**
 * Has no url, so each case adds its own. An empty one means the picture has not arrived; localUrl
 * is there either way.
 */
const picture = { type: 'original' as const, localUrl: 'own-file:a.jpg', ratio: 2 };
const makeTip = (fields: Partial<EditableTip>, notion: object = {}): EditableTip => ({
  cid: 'tip',
  tipsType: 'information',
  ...fields,
  notion: { _id: 'page', name: 'Title', content: 'Text', ...notion },
});
const publish = { _canBePublished: true };
/**
 * Without an argument the url is undefined, which counts as not uploaded, just like an empty one.
 */
const film = (url?: string) => ({
  video: [
    { videoMetaData: { assets: [{ cid: 'a', url, localUrl: 'own-file:a.mp4' }], timeline: [{ cid: 'p' }] } },
  ],
});
const question = (choices: readonly object[]) => ({
  quizz: { questions: [{ _id: 'q', type: 'simple', title: 'Which?', choices }] },
});

// Each row gives a name, whether the tip goes out, and the tip. A plain save goes out unchecked,
// even with an empty title, whereas a publication needs complete content with its files uploaded.
// The last row is only saved, but others already read that tip, so the missing clip holds it back
// as well.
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
  ['a draft that was left with changes', true, makeTip({ tipsDidChange: true })],
  ['a tip that is being deleted', false, makeTip({ ...publish, isBeingDeleted: true })],
  [
    'a published film with a new clip on the device',
    false,
    makeTip({ tipsType: 'tips', status: 'completed', _canBeSaved: true }, film()),
  ],
])('%s: goes out is %s', (_case, isSent, tip) => {
  const state = makeState({ memberTips: { tempTips: Map({ tip }) } });
  // The selector hands on the very tip from the store. Cleaning happens later, when the request
  // body is built.
  expect(getTipsThatNeedToBeUpdated(state)).toEqual(isSent ? [tip] : []);
});

it('holds a publication back while the tip is open, and takes it up with what was changed', () => {
  const store = configureStore()(buildReducers());
  store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip({ tipsType: 'question', status: 'draft' }) });
  store.dispatch(finishEditing('tip', '_canBePublished'));
  const getTitles = () => getTipsThatNeedToBeUpdated(store.getState()).map((tip) => tip.notion?.name);
  expect(getTitles()).toEqual(['Title']);

  // From here on openTipCid alone is enough to keep the tip out of the selection, whatever marks
  // it carries.
  store.dispatch(setOpenTip('tip'));
  store.dispatch(editNotion('tip', { name: 'Other title' }));
  expect(getTitles()).toEqual([]);
  // Leaving first clears the open tip and then renews the publication mark, so the tip goes out
  // once, with the new title.
  store.dispatch(leaveTip('tip'));
  expect(getTitles()).toEqual(['Other title']);
});

// No tip is ever set as open here, as after a restart. What holds the text back is therefore the
// open change itself, not openTipCid.
it('publishes nothing half-written after the app ended, until its author is done with it or drops it', () => {
  const store = configureStore()(buildReducers());
  const getTexts = () => getTipsThatNeedToBeUpdated(store.getState()).map((tip) => tip.notion?.content);
  store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip({ status: 'draft' }) });
  store.dispatch(finishEditing('tip', '_canBePublished'));
  // The tip was decided before this edit, so editTip puts it whole into savedHere, with the text
  // "Text" and its publication mark.
  store.dispatch(editNotion('tip', { content: 'Te' }));
  expect(getTexts()).toEqual([]);

  // Looked at, and left again.
  const found = store.getState().memberTips.tempTips.get('tip');
  // found equals the current draft, so leaveTip doesn't call keepChanges and "Te" goes on waiting.
  store.dispatch(leaveTip('tip', found));
  expect(getTexts()).toEqual([]);
  // Puts savedHere back as the draft. Its publication mark comes back with it, so "Text" goes out
  // without another finishEditing.
  store.dispatch(dropTipChanges('tip'));
  expect(getTexts()).toEqual(['Text']);

  store.dispatch(editNotion('tip', { content: 'Better' }));
  // found still says "Te" while the draft says "Better". The contents differ, so leaving counts as
  // being done and the publication is renewed.
  store.dispatch(leaveTip('tip', found));
  expect(getTexts()).toEqual(['Better']);
});

it('saves the draft of a question again after each change, once its author has saved it', () => {
  const store = configureStore()(buildReducers());
  const draft = makeTip({ tipsType: 'question', status: 'draft' });
  store.dispatch({ type: CREATE_TIP_LOCAL, tip: draft });
  // The service doesn't have this question yet, so editTip changes the draft without adding a
  // mark, and nothing goes out.
  store.dispatch(editNotion('tip', { name: 'Begun' }));
  expect(getTipsThatNeedToBeUpdated(store.getState())).toEqual([]);

  // Stands for the service's answer to a save. Afterwards memberTips.tips knows the cid, and that
  // is what editTip looks up before it adds _canBeSaved to the next change.
  store.dispatch({ type: resolve(CREATE_OR_UPDATE_TIP), payload: { cid: 'tip' }, originalData: draft });
  store.dispatch(editNotion('tip', { name: 'Changed' }));
  expect(getTipsThatNeedToBeUpdated(store.getState())).toMatchObject([{ notion: { name: 'Changed' } }]);
});

it('publishes nothing that concerns the device alone', () => {
  // Covers each place that is cleaned: the icons, the assets of the first video and the id of the
  // first question. The page's own _id comes from makeTip.
  const notion = { ...film('https://a'), ...question([]), icons: [{ ...picture, url: 'https://b' }] };
  const tip = makeTip({ ...publish, localUpdatedAt: 5, localCreatedAt: 4, status: 'draft' }, notion);
  const sent = cleanupTipForPublication(tip);
  expect(sent).toMatchObject({
    status: 'completed',
    notion: { name: 'Title', icons: [{ url: 'https://b' }] },
  });
  // Searching the JSON text finds these names at any depth. The cid of an asset may stay: it
  // doesn't contain "_id".
  expect(JSON.stringify(sent)).not.toMatch(/own-file|_id|localUpdatedAt|localCreatedAt|_canBePublished/);
});
