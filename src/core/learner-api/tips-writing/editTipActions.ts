import type { TipAsset, TipImage } from '@/core/model/records/tips';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { getTipVideo, getTipVideoMetaData } from '@/core/model/tip/getters';
import {
  getPlanWhenDone,
  getTipPlan,
  hasOpenChanges,
  isForReaders,
  withoutMarks,
} from '@/core/model/tip/marks';
import {
  CREATE_TIP_FILE_UPLOAD,
  FORGET_TIP_FILE_UPLOAD,
  SET_OPEN_TIP,
  UPDATE_TIP_LOCAL,
} from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { EditableTip, TipUpload } from '@/core/store/state/tips';
import type { AppAction, Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { removeOwnFile } from '@/platform/ownFiles/ownFiles';
import { isOwnFile } from '@/platform/ownFiles/types';

type NewUpload = Pick<TipUpload, 'sourceFilePath' | 'tipCid' | 'assetCid' | 'type'>;

const isToUpload = ({ url, localUrl }: TipAsset | TipImage): boolean => !url && isOwnFile(localUrl);

/** The files of a tip that only this device has. */
export const getFilesToUpload = (tip: EditableTip): readonly NewUpload[] => {
  const tipCid = tip.cid;
  const images = tip.tipsType === 'tips' ? [] : (tip.notion?.icons ?? []).filter(isToUpload);
  const assets = (getTipVideoMetaData(tip)?.assets ?? []).filter(isToUpload);
  const cover = getTipVideo(tip)?.coverImageUrl;
  return [
    ...(isOwnFile(cover) ? [{ sourceFilePath: cover, tipCid, type: 'video-cover' }] : []),
    ...images.map(({ localUrl = '' }) => ({ sourceFilePath: localUrl, tipCid, type: 'notion-image' })),
    ...assets.map(({ localUrl = '', cid }) => ({
      sourceFilePath: localUrl,
      tipCid,
      assetCid: cid,
      type: 'video-asset',
    })),
  ];
};

/** Shows how far the file has come. Which files have to go is said by the tips alone. */
export const queueFile =
  (data: NewUpload): Thunk =>
  (dispatch, getState) => {
    if (!getState().memberTips.uploads.has(data.sourceFilePath))
      dispatch({ type: CREATE_TIP_FILE_UPLOAD, data });
  };

/** Every file on a device that the tip names, sent or not. */
export const getOwnFilesOfTip = (tip: EditableTip | null): readonly string[] =>
  [
    getTipVideo(tip)?.coverImageUrl,
    ...(tip?.notion?.icons ?? []).map(({ localUrl }) => localUrl),
    ...(getTipVideoMetaData(tip)?.assets ?? []).map(({ localUrl }) => localUrl),
  ].filter(isOwnFile);

export const forgetFile =
  (sourceFilePath: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FORGET_TIP_FILE_UPLOAD, data: { sourceFilePath } });
    await removeOwnFile(sourceFilePath).catch(captureException);
  };

/** What is left when its author drops the changes: what they saved here last, or else the service's tip. */
const getSavedTip = ({ memberTips }: AppState, tipCid: string): EditableTip | undefined =>
  memberTips.tempTips.get(tipCid)?.savedHere ?? memberTips.tips.get(tipCid);

export const updateLocalTip =
  (tip: EditableTip): Thunk =>
  (dispatch, getState) => {
    const current = getCurrentEditedTip(getState(), tip.cid);
    const saved = getSavedTip(getState(), tip.cid) ?? null;
    const before = new Set([current, saved].flatMap(getOwnFilesOfTip));
    // Changes can be dropped until they are saved.
    const now = [tip, hasOpenChanges(tip) ? (tip.savedHere ?? saved) : null].flatMap(getOwnFilesOfTip);
    // What this edit brings is on this device; older files may be on another one of the author's.
    for (const file of getFilesToUpload(tip)) if (!before.has(file.sourceFilePath)) dispatch(queueFile(file));
    dispatch({ type: UPDATE_TIP_LOCAL, tip });
    for (const address of before) if (!now.includes(address)) void dispatch(forgetFile(address));
  };

/** Which tip is open in the editor: it goes out when that is closed. */
export const setOpenTip = (tipCid: string | null): AppAction => ({ type: SET_OPEN_TIP, tipCid });

/** Changes the tip as it stands now: a file may have arrived since the page was drawn. */
export const editTip =
  (tipCid: string, change: (tip: EditableTip) => EditableTip): Thunk =>
  (dispatch, getState) => {
    const tip = getCurrentEditedTip(getState(), tipCid);
    // Nothing is written into a tip whose author has still to choose.
    if (!tip || tip.clash) return;
    const { isBeingDeleted: _, ...current } = tip;
    // A question is short: its draft stays without a word. What others see, or soon will, is changed on purpose.
    const isAsked = tip.tipsType !== 'question' || isForReaders(tip);
    if (!isAsked) {
      // Once saved, it is saved again: its author's other devices have it, too.
      const isSaved = getState().memberTips.tips.has(tipCid);
      dispatch(updateLocalTip({ ...change(current), ...(isSaved && { _canBeSaved: true }) }));
      return;
    }
    const isDecided = !hasOpenChanges(tip) && getTipPlan(current) !== 'writing';
    const savedHere = isDecided ? tip : tip.savedHere;
    dispatch(updateLocalTip({ ...change(current), tipsDidChange: true, savedHere }));
  };

type Notion = NonNullable<EditableTip['notion']>;

export const editNotion = (tipCid: string, change: Partial<Notion>): Thunk =>
  editTip(tipCid, (tip) => ({ ...tip, notion: { ...(tip.notion as Notion), ...change } }));

/** Hands the tip over to the synchronisation. */
export const finishEditing =
  (tipCid: string, mark: '_canBeSaved' | '_canBePublished', change: Partial<EditableTip> = {}): Thunk =>
  (dispatch, getState) => {
    const tip = getCurrentEditedTip(getState(), tipCid);
    if (tip) dispatch(updateLocalTip({ ...withoutMarks(tip), ...change, [mark]: true, isLoading: true }));
  };

/** Its author is done with the changes, and said nothing else: what was to be published still is. */
export const keepChanges =
  (tipCid: string): Thunk =>
  (dispatch, getState) => {
    const tip = getCurrentEditedTip(getState(), tipCid);
    const plan = tip && getPlanWhenDone(tip);
    if (plan === 'publish') dispatch(finishEditing(tipCid, '_canBePublished'));
    if (plan === 'save') dispatch(finishEditing(tipCid, '_canBeSaved'));
  };
