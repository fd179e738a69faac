/*
 * Runs the reducers of drafts, tips, progress, moods and product sheets over short series of
 * actions and checks the state they end in. In an answer, originalData is what was asked or sent
 * and payload is what came back. Most cases are about order: an edit made while a save is under
 * way, an upload that ends after its draft was saved, an answer to an action that has been
 * replaced, or stored data that arrives after the service has spoken.
 */
import type { ActiveTip, Tip } from '@/core/model/records/tips';
import {
  ADD_USER_TIPS_METRIC_ACTION,
  CREATE_OR_UPDATE_TIP,
  CREATE_OR_UPDATE_TIPS_ACTIVE,
  CREATE_TIP_FILE_UPLOAD,
  CREATE_TIP_LOCAL,
  FETCH_TIP,
  FETCH_TIP_METRICS_FROM_ACTION,
  FETCH_TIPS,
  FETCH_USER_PRODUCT_SHEETS,
  FETCH_USER_TIPS_METRICS,
  SEND_CREATE_TIPS_ACTIVE,
  STORE_CONTENT,
  TIP_START_UPLOAD,
  TIP_UPLOAD_RESOLVED,
} from '@/core/store/actions/generalActionTypes';
import { LATE_SLICES, RESTORE_LATE } from '@/core/store/persistence/lateSlices';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { EditableTip, MoodAction } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { memberTips } from './memberTips';
import { productSheets } from './productSheets';
import { REHYDRATE } from './restoreSlice';
import { tips } from './tips';
import { tipsActive } from './tipsActive';
import { tipsMetrics } from './tipsMetrics';

/**
 * A fixed moment, so that the cases below can place edits before or after the answer without
 * reading the clock.
 */
const SERVER_TIME = Date.parse('2026-03-01T09:00:00.000Z');
const makeTip = (fields: Partial<EditableTip> = {}): EditableTip =>
  ({ cid: 'tip', ...fields }) as EditableTip;
/**
 * The undefined is passed outright, so reduce starts from it instead of the first action and the
 * reducer falls back to its initial state.
 */
const runTips = (...actions: readonly AppAction[]) => actions.reduce(memberTips, undefined as never);
const draft = (fields?: Partial<EditableTip>): AppAction => ({
  type: CREATE_TIP_LOCAL,
  tip: makeTip(fields),
});

// The columns are the draft's own edit time, the edit time of the copy that was sent, and whether
// the draft stays. With a sent time any difference keeps the draft: 50 seconds behind the service
// still differs from 60 behind. Without one, the draft must be later than the answer, so 1000 ms
// after it stays and the very same moment does not.
it.each([
  ['nothing changed since', SERVER_TIME - 50, SERVER_TIME - 50, false],
  ['edited after the answer', SERVER_TIME + 1000, undefined, true],
  ['edited as late as the answer', SERVER_TIME, undefined, false],
  ['edited while it was sent, by a clock that is behind', SERVER_TIME - 50_000, SERVER_TIME - 60_000, true],
  ['never edited', undefined, undefined, false],
])('a draft that was saved, %s', (_case, localUpdatedAt, sentAt, isKept) => {
  const answer = { cid: 'tip', status: 'draft', updatedAt: new Date(SERVER_TIME).toISOString() };
  const state = runTips(draft({ localUpdatedAt }), {
    type: resolve(CREATE_OR_UPDATE_TIP),
    originalData: makeTip({ localUpdatedAt: sentAt, lang: 'en' }),
    payload: answer,
  });
  expect(state.tempTips.has('tip')).toBe(isKept);
  // The service refuses what was made from an older version than it has.
  expect(state.tempTips.get('tip')?.updatedAt).toBe(isKept ? answer.updatedAt : undefined);
  // What was sent is merged with the answer: lang comes from the first and status from the second.
  // The tip is stored whether its draft stays or not.
  expect(state.tips.get('tip')).toMatchObject({ lang: 'en', status: 'draft' });
});

describe('uploads', () => {
  // The path of the source file is the key of the upload, and tipCid leads to the draft that gets
  // the address.
  const requested = (data: object): AppAction => ({
    type: CREATE_TIP_FILE_UPLOAD,
    data: { sourceFilePath: 'a.jpg', tipCid: 'tip', ...data },
  });
  const data = { sourceFilePath: 'a.jpg', supposedFinalUrl: 'https://files/a.jpg' };
  // Has to come before the end of the upload: without it the upload turns into an error, although
  // the last action carries the address as well.
  const started: AppAction = { type: TIP_START_UPLOAD, data };
  const done: AppAction = { type: TIP_UPLOAD_RESOLVED, data };

  // The icon as it stands before its file has arrived: a local path and no address yet.
  const withPicture = (localUrl: string): AppAction =>
    draft({ notion: { _id: 'page', name: '', icons: [{ url: '', localUrl }] } });

  it('give the draft the address of its file', () => {
    const ofPicture = requested({ type: 'notion-image' });
    const sent = { type: 'original', url: 'https://files/a.jpg', localUrl: 'a.jpg', ratio: 2 };
    const picture = runTips(withPicture('a.jpg'), ofPicture, started, done);
    expect(picture.uploads.get('a.jpg')).toMatchObject({ status: 'uploaded', progress: 100 });
    expect(picture.tempTips.get('tip')?.notion?.icons).toEqual([sent]);

    // The picture was taken out during the upload, and the end of the upload must not bring it
    // back.
    const removed = runTips(draft({ notion: { _id: 'page', name: '' } }), ofPicture, started, done);
    expect(removed.tempTips.get('tip')?.notion?.icons).toBeUndefined();

    // Another picture has taken the place, so the address of a.jpg must not land on b.jpg.
    const replaced = runTips(withPicture('b.jpg'), ofPicture, started, done);
    expect(replaced.tempTips.get('tip')?.notion?.icons).toEqual([{ url: '', localUrl: 'b.jpg' }]);

    // Saved as a draft before the picture had arrived: it has to be saved once more.
    const { tip } = withPicture('a.jpg');
    // The answer repeats the tip as it was sent, its icon still without an address. The upload
    // then ends after the save, and _canBeSaved marks that there is something new to send.
    const saved = { type: resolve(CREATE_OR_UPDATE_TIP), originalData: tip, payload: tip };
    const late = runTips(withPicture('a.jpg'), ofPicture, saved, started, done).tempTips.get('tip');
    expect(late).toMatchObject({ _canBeSaved: true, notion: { icons: [sent] } });

    // The wanted asset is the second one, so code that ignored assetCid and took the first would
    // fail here.
    const assets = [{ cid: 'x' }, { cid: 'y' }];
    const notion = { video: [{ videoMetaData: { assets } }] } as unknown as Tip['notion'];
    const video = runTips(
      draft({ notion }),
      requested({ type: 'video-asset', assetCid: 'y' }),
      started,
      done,
    );
    expect(video.tempTips.get('tip')?.notion?.video?.[0]).toMatchObject({
      videoMetaData: { assets: [{ cid: 'x' }, { cid: 'y', url: 'https://files/a.jpg' }] },
    });
  });

  it('fail without an address, and when the app ended meanwhile', () => {
    // Requested but never started, so the upload has no address when its end is reported.
    const before = runTips(draft(), requested({ type: 'notion-image' }));
    const failed = memberTips(before, done);
    expect(failed.uploads.get('a.jpg')?.status).toBe('error');
    // Compares references: a failed upload leaves the drafts wholly untouched.
    expect(failed.tempTips).toBe(before.tempTips);

    // An upload that was at 40 when the app ended cannot go on, so it comes back as an error with
    // its progress at 0.
    const stored = { uploads: { 'a.jpg': { sourceFilePath: 'a.jpg', status: 'uploading', progress: 40 } } };
    const restored = runTips({ type: REHYDRATE, payload: { memberTips: stored } });
    expect(restored.uploads.get('a.jpg')).toMatchObject({ status: 'error', progress: 0 });
  });
});

it('keeps progress on a tip that was made while older progress was sent', () => {
  const first: ActiveTip = { clientId: 'a', _tipsId: 'tip', answers: [] };
  // A new object, as each change makes one; the reducer tells by reference whether the pending
  // record is still the one that was sent.
  const second: ActiveTip = { ...first, completion: 100 };
  const changed = (record: ActiveTip): AppAction => ({
    type: CREATE_OR_UPDATE_TIPS_ACTIVE,
    tipsActive: record,
    tipsId: 'tip',
  });
  const confirmed: AppAction = {
    type: resolve(SEND_CREATE_TIPS_ACTIVE),
    originalData: first,
    payload: first,
  };
  const run = (...actions: readonly AppAction[]) => actions.reduce(tipsActive, undefined as never);
  // Nothing was done since, so the confirmed record no longer waits.
  expect(run(changed(first), confirmed).tipsActive.isEmpty()).toBe(true);
  // The answer belongs to the first record and goes to the persisted ones, while the second, with
  // its completion of 100, goes on waiting.
  const state = run(changed(first), changed(second), confirmed);
  expect([state.tipsActive.get('tip'), state.tipsActivePersisted.get('tip')]).toEqual([second, first]);
});

it('lets only the last mood count', () => {
  const mood = (uid: string, fields: Partial<MoodAction>): MoodAction => ({
    uid,
    type: 'ADD_MOOD',
    moodType: 'like',
    tipsId: 'tip',
    tipsCid: 'tip',
    ...fields,
  });
  const made = (action: MoodAction): AppAction => ({ type: ADD_USER_TIPS_METRIC_ACTION, action });
  const confirmed = (action: MoodAction): AppAction => ({
    type: resolve(FETCH_TIP_METRICS_FROM_ACTION),
    originalData: action,
  });
  // Both are about the same tip, so the uid is all that tells their answers apart.
  const like = mood('1', {});
  const unlike = mood('2', { type: 'REMOVE_MOOD' });
  const before = [
    { type: resolve(FETCH_USER_TIPS_METRICS), payload: { tip: { usefull: 1 } } },
    made(like),
  ].reduce(tipsMetrics, undefined as never);

  // The confirmed like goes to 1 and takes the earlier usefull from 1 to 0.
  expect(tipsMetrics(before, confirmed(like)).metrics.get('tip')?.toObject()).toEqual({
    like: 1,
    usefull: 0,
  });
  const undone = tipsMetrics(before, made(unlike));
  // The unlike has replaced the like by now, so the late answer to the like changes nothing, and
  // the very same state comes back.
  expect(tipsMetrics(undone, confirmed(like))).toBe(undone);
  expect(tipsMetrics(undone, confirmed(unlike)).metrics.get('tip')?.toObject()).toEqual({
    like: 0,
    usefull: 0,
  });
});

it('finds a product sheet by its name and by what stands on it', () => {
  // The reference without a value is there to show that it adds nothing to the text, not even the
  // word undefined.
  const sheet = {
    cid: 's',
    updatedAt: '2026-01-02',
    notion: { name: 'Drill X' },
    references: [{ type: 'qr', value: '123' }, { type: 'text' }, { type: 'barcode', value: 'ab' }],
  };
  const state = productSheets(undefined, {
    type: resolve(FETCH_USER_PRODUCT_SHEETS),
    payload: [sheet],
  });
  // The name in lower case is followed directly by the values: 'drill x', then '123', then 'ab'.
  expect(state.productSheets.get('s')?.search).toBe('drill x123ab');
});

it('a list of tips or sheets that is read from its start takes away what it no longer names', () => {
  // A since of null stands for a list read from its start; a date stands for one that goes on from
  // there.
  const answer = (type: string, since: string | null, ...cids: readonly string[]): AppAction => ({
    type: resolve(type),
    originalData: { since },
    locale: 'en',
    payload: cids.map((cid) => ({ cid, updatedAt: '2030-01-01' })),
  });
  const readTips = (state: ReturnType<typeof tips> | undefined, since: string | null, ...cids: string[]) =>
    tips(state, answer(FETCH_TIPS, since, ...cids));
  // The second list goes on from a date, so a stays although that list does not name it.
  const both = readTips(readTips(undefined, null, 'a'), '2030-01-01', 'b');
  expect([...both.tips.keys()]).toEqual(['a', 'b']);
  expect([...readTips(both, null, 'b').tips.keys()]).toEqual(['b']);

  // This sheet came by itself and not with a list, so a list that leaves it out must not remove
  // it.
  const scanned: AppAction = {
    type: STORE_CONTENT,
    subType: 'productSheet',
    payload: makeTip({ cid: 'scanned' }),
  };
  const sheets = [
    answer(FETCH_USER_PRODUCT_SHEETS, null, 'a', 'b'),
    scanned,
    answer(FETCH_USER_PRODUCT_SHEETS, null, 'b'),
  ].reduce(productSheets, undefined as never);
  // Sets are compared because the order of the sheets does not matter here.
  expect(new Set(sheets.productSheets.keys())).toEqual(new Set(['b', 'scanned']));
});

it('brings no tip back from the device that the service has refused meanwhile', () => {
  const refuse = (id: string, status: number): AppAction => ({
    type: reject(FETCH_TIP),
    originalData: { id },
    payload: { status },
  });
  // The ids and client ids differ, so that a refusal can be tried with either.
  const kept = Object.fromEntries(['a', 'b', 'c', 'd'].map((cid) => [cid, { _id: `id-${cid}`, cid }]));
  // The refusals arrive before the stored tips and have to be remembered until then. a is refused
  // by its cid and b by its _id; the 500 for c says nothing about the tip itself, and d was never
  // asked for, so these two come back.
  const state = [
    { type: REHYDRATE, payload: { tips: LATE_SLICES.tips } },
    refuse('a', 404),
    refuse('id-b', 403),
    refuse('c', 500),
    { type: RESTORE_LATE, payload: { tips: { tips: kept } } },
  ].reduce(tips, undefined as never);
  expect([...state.tips.keys()]).toEqual(['c', 'd']);
});
