/*
 * Holds a member's saved tips, their drafts, the file uploads, the video frames and the deleted
 * tips. Saved tips and drafts share the cid as their key, while uploads are keyed by the path of
 * the source file and point to their tip through `tipCid`. An upload is requested, started with
 * the address it will have, and then resolved or rejected; when it resolves, that address is
 * written into the draft. Rules for merging drafts with the service's answers are left to the
 * `tipDrafts` helpers.
 */
import { Map } from 'immutable';
import type { Tip } from '@/core/model/records/tips';
import { withoutMarks } from '@/core/model/tip/marks';
import {
  CREATE_OR_UPDATE_TIP,
  CREATE_TIP_FILE_UPLOAD,
  CREATE_TIP_LOCAL,
  DELETE_MULTIPLE_TIPS,
  DELETE_TIP,
  FETCH_DELETED_TIPS,
  FETCH_EDIT_TIPS,
  FETCH_OWN_TIPS,
  FETCH_TIP_METRICS_FROM_ACTION,
  FORGET_TIP_CHANGES,
  FORGET_TIP_FILE_UPLOAD,
  HOLD_DELETED_TIP,
  KEEP_TIP_FILM,
  PUBLISH_TIP,
  RESTORE_DELETED_TIPS,
  SELECTED_ACTING_USER_ID,
  SET_OPEN_TIP,
  TIP_ASSET_SET_FRAMES,
  TIP_START_UPLOAD,
  TIP_UPLOAD_PROGRESS,
  TIP_UPLOAD_REJECTED,
  TIP_UPLOAD_RESOLVED,
  UNPUBLISH_TIP,
  UPDATE_TIP_LOCAL,
} from '@/core/store/actions/generalActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { EditableTip, MemberTipsState, TipUpload } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { confirmTip, holdDeletedTip, keepDraft, noteSending, receiveOwnTips, uniteDrafts } from './tipDrafts';
import { changeTip, keyByCid } from './tipRecords';

/**
 * This is also the state after a change of acting user and the base for restoring.
 */
const initialState: MemberTipsState = {
  tips: Map(),
  areTipsKnown: false,
  tempTips: Map(),
  openTipCid: null,
  uploads: Map(),
  frames: Map(),
  fetchEditTipsLoading: false,
  deletedTips: Map(),
  deletedTipsStatus: null,
  restoreTipsStatus: null,
};

/** Twice as wide as high. */
const DEFAULT_COVER_RATIO = 2;

/**
 * The expected address is cleared too, so the upload has to be started again, with a new address,
 * before it can finish.
 */
const toFailed = (upload: TipUpload): TipUpload => ({
  ...upload,
  progress: 0,
  error: null,
  status: 'error',
  supposedFinalUrl: null,
});

/**
 * An unknown or missing path gives back the same state, so a late progress report for a forgotten
 * upload does not bring it back.
 */
const changeUpload = (
  state: MemberTipsState,
  path: string | undefined,
  change: (upload: TipUpload) => TipUpload,
): MemberTipsState => {
  const upload = path ? state.uploads.get(path) : undefined;
  return upload ? { ...state, uploads: state.uploads.set(upload.sourceFilePath, change(upload)) } : state;
};

/** Gives the tip the address that its uploaded file has now. */
const withUploadedFile = (tip: EditableTip, upload: TipUpload, url: string): EditableTip => {
  // Whenever the tip no longer refers to the uploaded file, the same object is returned.
  // `finishUpload` relies on that identity to tell whether anything changed.
  const { notion } = tip;
  if (upload.type === 'notion-image') {
    const cover = notion?.icons?.[0];
    // Its author took another picture meanwhile, or none.
    if (!notion || cover?.localUrl !== upload.sourceFilePath) return tip;
    // A stored ratio wins; without one the cover counts as 2 wide to 1 high.
    const ratio = cover.ratio ?? DEFAULT_COVER_RATIO;
    // The local path stays beside the new address. The new list holds this one icon only.
    const icon = { type: 'original' as const, url, localUrl: upload.sourceFilePath, ratio };
    return { ...tip, notion: { ...notion, icons: [icon] } };
  }
  // A tip without a video gives an undefined `video` here, and the checks below then return the
  // tip as it was.
  const [video, ...others] = notion?.video ?? [];
  if (notion && upload.type === 'video-cover')
    return video?.coverImageUrl === upload.sourceFilePath
      ? { ...tip, notion: { ...notion, video: [{ ...video, coverImageUrl: url }, ...others] } }
      : tip;
  // Assets are matched by cid, not by path. One that was removed during the upload finds no match,
  // and the tip stays as it is.
  const assets = video?.videoMetaData?.assets;
  if (!notion || !video || !assets?.some(({ cid }) => cid === upload.assetCid)) return tip;
  const withUrl = assets.map((asset) => (asset.cid === upload.assetCid ? { ...asset, url } : asset));
  // A film that is one file is played from its address.
  const value = video.value === '' ? { value: url } : {};
  // `value` is spread after `video` so that it can override the old one; an empty object leaves
  // the old one in place.
  const changed = { ...video, ...value, videoMetaData: { ...video.videoMetaData, assets: withUrl } };
  return { ...tip, notion: { ...notion, video: [changed, ...others] } };
};

const finishUpload = (state: MemberTipsState, path: string | undefined): MemberTipsState => {
  const upload = path ? state.uploads.get(path) : undefined;
  if (!upload) return state;
  // The address was noted when the upload started. Without it there is nothing to write into the
  // tip, so the upload counts as failed.
  const url = upload.supposedFinalUrl;
  if (!url) return changeUpload(state, path, toFailed);
  // A draft takes precedence over the saved tip, because it holds the newer edits.
  const draft = state.tempTips.get(upload.tipCid);
  const saved = state.tips.get(upload.tipCid);
  // A draft that was saved before its file had arrived is saved again, now with the file.
  const tip = draft ?? (saved && { ...withoutMarks(saved), _canBeSaved: true });
  // The result is compared with `tip`, not with `saved`: the copy made above is a new object
  // already, and must not count as a change by itself.
  const changed = tip && withUploadedFile(tip, upload, url);
  // Its author may go back to what they saved before, and by then the device has no file any more.
  const savedHere = tip?.savedHere && withUploadedFile(tip.savedHere, upload, url);
  const uploaded = { ...upload, progress: 100, status: 'uploaded' } as const;
  // The upload is marked first and the draft is kept on top of that state, so both changes end up
  // in one result. If the tip is gone, only the upload changes.
  const next = { ...state, uploads: state.uploads.set(upload.sourceFilePath, uploaded) };
  const hasNews = changed !== tip || savedHere !== tip?.savedHere;
  return changed && hasNews ? keepDraft(next, { ...changed, ...(savedHere && { savedHere }) }) : next;
};

/** Where the device keeps a film that it fetched. That is no edit: the tip's state is still the service's. */
const withKeptFilm = (
  tips: MemberTipsState['tips'],
  {
    tipCid,
    assetCid,
    localUrl,
  }: { readonly tipCid: string; readonly assetCid: string; readonly localUrl?: string },
): MemberTipsState['tips'] => {
  // A tip that is not in this map, or has no video data, gives back the same map. That lets the
  // caller run this over saved tips and drafts alike.
  const tip = tips.get(tipCid);
  const [video, ...others] = tip?.notion?.video ?? [];
  if (!tip?.notion || !video?.videoMetaData) return tips;
  // Without a `localUrl` in the action the asset's path becomes undefined, which forgets the local
  // file. Other assets keep theirs.
  const assets = video.videoMetaData.assets?.map((asset) =>
    asset.cid === assetCid ? { ...asset, localUrl } : asset,
  );
  const kept = { ...video, videoMetaData: { ...video.videoMetaData, assets } };
  return tips.set(tipCid, { ...tip, notion: { ...tip.notion, video: [kept, ...others] } });
};

const restore = (state: MemberTipsState, action: AppAction): MemberTipsState => {
  const restored = restoreSlice('memberTips', initialState, action);
  // With nothing to restore, the state in memory stands.
  if (!restored) return state;
  // An upload that was under way when the app ended has to be taken up again.
  const isBroken = (upload: TipUpload): boolean => (upload.status as string) === 'uploading';
  // The open tip is reset whatever was stored, so a restart begins with none open.
  return {
    ...restored,
    openTipCid: null,
    // The system may have cleared the pictures.
    frames: Map(),
    uploads: restored.uploads.map((upload) => (isBroken(upload) ? toFailed(upload) : upload)),
  };
};

export const memberTips = (state = initialState, action: AppAction): MemberTipsState => {
  // Fields that an action does not carry are simply undefined here; a case reads those its own
  // type brings.
  const { data, payload, originalData, tip } = action;
  switch (action.type) {
    case CREATE_TIP_LOCAL:
      // The tip is set directly, replacing any draft with the same cid, whereas later edits go
      // through `keepDraft`.
      return { ...state, tempTips: state.tempTips.set(tip.cid, tip) };
    case UPDATE_TIP_LOCAL:
      return keepDraft(state, tip);
    case FORGET_TIP_CHANGES:
      // Only the draft goes. A saved version under the same cid stays and is what remains of the
      // tip.
      return { ...state, tempTips: state.tempTips.delete(action.tipCid) };
    case SET_OPEN_TIP:
      return { ...state, openTipCid: action.tipCid };
    case KEEP_TIP_FILM:
      // The same tip may be present both as saved and as draft, and both have to know where the
      // film lies.
      return {
        ...state,
        tips: withKeptFilm(state.tips, data),
        tempTips: withKeptFilm(state.tempTips, data),
      };
    case FETCH_EDIT_TIPS:
    case FETCH_OWN_TIPS:
      // Both fetches share one loading flag and one way of receiving the answer.
      return { ...state, fetchEditTipsLoading: true };
    case resolve(FETCH_EDIT_TIPS):
    case resolve(FETCH_OWN_TIPS):
      return receiveOwnTips(state, payload);
    case reject(FETCH_EDIT_TIPS):
    case reject(FETCH_OWN_TIPS):
      return { ...state, fetchEditTipsLoading: false };
    case resolve(FETCH_TIP_METRICS_FROM_ACTION): {
      // When the map comes back unchanged, the state keeps its identity too, so whoever compares
      // by reference sees no change.
      const tips = changeTip(state.tips, originalData?.tipsCid, { metrics: payload });
      return tips === state.tips ? state : { ...state, tips };
    }
    case CREATE_OR_UPDATE_TIP:
      return noteSending(state, payload);
    case resolve(CREATE_OR_UPDATE_TIP):
      return confirmTip(state, payload, originalData);
    case HOLD_DELETED_TIP:
      return holdDeletedTip(state, action.tipCid);
    case resolve(DELETE_MULTIPLE_TIPS): {
      // Saved tips and their drafts go together; cids missing from either map are ignored.
      const { tipsCids } = originalData;
      return { ...state, tips: state.tips.deleteAll(tipsCids), tempTips: state.tempTips.deleteAll(tipsCids) };
    }
    case resolve(PUBLISH_TIP):
      return { ...state, tips: changeTip(state.tips, originalData.cid, { validationStatus: 'validated' }) };
    case resolve(UNPUBLISH_TIP):
      return { ...state, tips: changeTip(state.tips, originalData.cid, { validationStatus: 'refused' }) };
    case resolve(DELETE_TIP):
      return { ...state, tips: state.tips.delete(originalData.cid) };
    case FETCH_DELETED_TIPS:
      return { ...state, deletedTipsStatus: 'loading' };
    case resolve(FETCH_DELETED_TIPS): {
      // Deleted tips are keyed by `_id`, not by cid as the others are, and each answer replaces
      // the whole map.
      const deletedTips = Map((payload as readonly Tip[]).map((deleted) => [deleted._id ?? '', deleted]));
      return { ...state, deletedTips, deletedTipsStatus: 'success' };
    }
    case RESTORE_DELETED_TIPS:
      return { ...state, restoreTipsStatus: 'updating' };
    case resolve(RESTORE_DELETED_TIPS):
      // Restored tips overwrite what is stored under their cid, and the other tips stay.
      return { ...state, tips: state.tips.merge(keyByCid(payload)), restoreTipsStatus: 'update-success' };
    case CREATE_TIP_FILE_UPLOAD: {
      // The fixed fields come after the spread, so the caller's data cannot preset them. A second
      // upload of the same path replaces the first and begins at 0.
      const upload: TipUpload = {
        ...data,
        progress: 0,
        error: null,
        status: 'requested',
        supposedFinalUrl: null,
      };
      return { ...state, uploads: state.uploads.set(upload.sourceFilePath, upload) };
    }
    case FORGET_TIP_FILE_UPLOAD:
      return { ...state, uploads: state.uploads.delete(data.sourceFilePath) };
    case TIP_START_UPLOAD:
      // Starting again after a failure clears the error and the progress. The address is only
      // noted here and reaches the tip once the upload resolves.
      return changeUpload(state, data.sourceFilePath, (upload) => ({
        ...upload,
        error: null,
        status: 'requested',
        supposedFinalUrl: data.supposedFinalUrl,
        progress: 0,
      }));
    case TIP_UPLOAD_PROGRESS:
      return changeUpload(state, data.sourceFilePath, (upload) => ({ ...upload, progress: data.progress }));
    case TIP_UPLOAD_RESOLVED:
      return finishUpload(state, data.sourceFilePath);
    case TIP_UPLOAD_REJECTED:
      return changeUpload(state, data.sourceFilePath, toFailed);
    case TIP_ASSET_SET_FRAMES:
      // Frames belong to a single asset, so they are keyed by its cid and not by the tip's.
      return { ...state, frames: state.frames.set(data.asset.cid, data.frames) };
    case SELECTED_ACTING_USER_ID:
      // Drafts and uploads go along with the saved tips, so nothing of the former user carries
      // over to the next.
      return initialState;
    case RESTORE_PENDING:
      return uniteDrafts(state);
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};
