/*
 * Holds the tips of a member: those from the service, the local drafts, the uploads of their files
 * and the frames of their assets. A draft lies in tempTips under its cid until a resolved save
 * confirms it. An upload is keyed by the path of its source file and has to be registered by
 * CREATE_TIP_FILE_UPLOAD, since the later upload actions pass over an unknown path. When an upload
 * is done, its address is written into the draft it belongs to.
 */
import { Map } from 'immutable';
import type { Tip } from '@/model/records/tips';
import {
  CREATE_OR_UPDATE_TIP,
  CREATE_TIP_FILE_UPLOAD,
  CREATE_TIP_LOCAL,
  DELETE_MULTIPLE_TIPS,
  FETCH_EDIT_TIPS,
  FETCH_OWN_TIPS,
  FETCH_TIP_METRICS_FROM_ACTION,
  LOGOUT,
  SELECTED_ACTING_USER_ID,
  TIP_ASSET_SET_FRAMES,
  TIP_START_UPLOAD,
  TIP_UPLOAD_PROGRESS,
  TIP_UPLOAD_REJECTED,
  TIP_UPLOAD_RESOLVED,
  UPDATE_TIP_LOCAL,
} from '@/store/actions/actionTypes';
import { mergeDeep } from '@/store/helpers/mergeDeep';
import { reject, resolve } from '@/store/request/suffixes';
import type { EditableTip, MemberTipsState, TipUpload } from '@/store/state/tips';
import type { AppAction } from '@/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { changeTip, keyByCid } from './tipRecords';

const initialState: MemberTipsState = {
  tips: Map(),
  tempTips: Map(),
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
 * Taking the address away matters: finishUpload treats an upload without one as failed, so a late
 * success can't mark it as uploaded. TIP_START_UPLOAD sets an address again.
 */
const toFailed = (upload: TipUpload): TipUpload => ({
  ...upload,
  progress: 0,
  error: null,
  status: 'error',
  supposedFinalUrl: null,
});

/**
 * An absent or unknown path gives back the same state object. Progress that still comes in after a
 * logout has emptied the uploads therefore changes nothing.
 */
const changeUpload = (
  state: MemberTipsState,
  path: string | undefined,
  change: (upload: TipUpload) => TipUpload,
): MemberTipsState => {
  const upload = path ? state.uploads.get(path) : undefined;
  return upload ? { ...state, uploads: state.uploads.set(upload.sourceFilePath, change(upload)) } : state;
};

/** The service's clock alone can't tell: the phone's may be behind it. An edit also shows in the time that was sent. */
const isEditedSince = ({ localUpdatedAt }: EditableTip, answer: Tip, sent: EditableTip): boolean => {
  // Without the time of a local edit there is nothing to protect, and the draft may go.
  if (!localUpdatedAt) return false;
  // UPDATE_TIP_LOCAL stamps the draft with the current time. If the draft was sent with 1000 and
  // now has 1500, it was edited while the request was under way.
  const isOther = sent.localUpdatedAt !== undefined && sent.localUpdatedAt !== localUpdatedAt;
  // The negated comparison is not the same as a plain "later than". A missing updatedAt parses to
  // NaN, every comparison with NaN is false, and so the draft counts as edited and stays. With a
  // local time of 5000, an answer of 6000 lets the draft go and one of 4000 keeps it.
  return isOther || !(localUpdatedAt <= Date.parse(answer.updatedAt ?? ''));
};

/** The draft leaves when the service has it, unless it was edited since it was sent. */
const confirmTip = (state: MemberTipsState, answer: Tip, sent: EditableTip): MemberTipsState => {
  // There may be no draft under this cid; deleting it then changes nothing. The confirmed tip goes
  // into tips in either case, also beside a draft that stays.
  const draft = state.tempTips.get(answer.cid);
  const isKept = draft && isEditedSince(draft, answer, sent);
  return {
    ...state,
    tempTips: isKept ? state.tempTips : state.tempTips.delete(answer.cid),
    tips: state.tips.set(answer.cid, mergeDeep<EditableTip>(sent, answer)),
  };
};

type Notion = NonNullable<Tip['notion']>;

/** Gives the draft the address that its uploaded file has now. */
const withUploadedFile = (tip: EditableTip, upload: TipUpload, url: string): EditableTip => {
  const { notion } = tip;
  if (upload.type === 'notion-image') {
    // The new cover takes over the ratio of the first icon it replaces, or the default when there
    // was none. It becomes the only icon.
    const ratio = notion?.icons?.[0]?.ratio ?? DEFAULT_COVER_RATIO;
    const icon = { type: 'original' as const, url, localUrl: upload.sourceFilePath, ratio };
    // The cast covers a draft without a notion: spreading undefined adds nothing, so the new
    // notion then has just the icons.
    return { ...tip, notion: { ...(notion as Notion), icons: [icon] } };
  }
  // Only the first video is searched for the asset; the others are put back behind it unchanged.
  const [video, ...others] = notion?.video ?? [];
  const assets = video?.videoMetaData?.assets;
  if (!notion || !assets) return tip;
  // An asset that isn't the uploaded one stays the same object. If none has the cid of the upload,
  // no address changes.
  const withUrl = assets.map((asset) => (asset.cid === upload.assetCid ? { ...asset, url } : asset));
  const changed = { ...video, videoMetaData: { ...video.videoMetaData, assets: withUrl } };
  return { ...tip, notion: { ...notion, video: [changed, ...others] } };
};

const finishUpload = (state: MemberTipsState, path: string | undefined): MemberTipsState => {
  const upload = path ? state.uploads.get(path) : undefined;
  if (!upload) return state;
  // The address was given by TIP_START_UPLOAD and is used once the upload has succeeded. Without
  // it there is nothing to write into the draft, so the upload counts as failed.
  const url = upload.supposedFinalUrl;
  if (!url) return changeUpload(state, path, toFailed);
  // The draft may have been confirmed or deleted during the upload. Then only the upload itself is
  // marked.
  const tip = state.tempTips.get(upload.tipCid);
  return {
    ...state,
    uploads: state.uploads.set(upload.sourceFilePath, { ...upload, progress: 100, status: 'uploaded' }),
    tempTips: tip ? state.tempTips.set(tip.cid, withUploadedFile(tip, upload, url)) : state.tempTips,
  };
};

const restore = (state: MemberTipsState, action: AppAction): MemberTipsState => {
  // Without a restored slice the current state stands.
  const restored = restoreSlice('memberTips', initialState, action);
  if (!restored) return state;
  // An upload that was under way when the app ended has to be taken up again.
  const isBroken = (upload: TipUpload): boolean => (upload.status as string) === 'uploading';
  return {
    ...restored,
    uploads: restored.uploads.map((upload) => (isBroken(upload) ? toFailed(upload) : upload)),
  };
};

export const memberTips = (state = initialState, action: AppAction): MemberTipsState => {
  const { data, payload, originalData, tip } = action;
  switch (action.type) {
    case CREATE_TIP_LOCAL:
      return { ...state, tempTips: state.tempTips.set(tip.cid, tip) };
    case UPDATE_TIP_LOCAL:
      // The time goes after the spread so that it replaces the one of the previous edit.
      // isEditedSince relies on it.
      return { ...state, tempTips: state.tempTips.set(tip.cid, { ...tip, localUpdatedAt: Date.now() }) };
    case FETCH_EDIT_TIPS:
    case FETCH_OWN_TIPS:
      return { ...state, fetchEditTipsLoading: true };
    case resolve(FETCH_EDIT_TIPS):
    case resolve(FETCH_OWN_TIPS):
      // The answer replaces all tips, so one that the service no longer sends disappears. Drafts
      // lie in tempTips and aren't touched.
      return { ...state, tips: keyByCid(payload), fetchEditTipsLoading: false };
    case reject(FETCH_EDIT_TIPS):
    case reject(FETCH_OWN_TIPS):
      return { ...state, fetchEditTipsLoading: false };
    case resolve(FETCH_TIP_METRICS_FROM_ACTION): {
      // If the same Map comes back, so does the same state object, and subscribers see no change.
      const tips = changeTip(state.tips, originalData?.tipsCid, { metrics: payload });
      return tips === state.tips ? state : { ...state, tips };
    }
    case resolve(CREATE_OR_UPDATE_TIP):
      return confirmTip(state, payload, originalData);
    case resolve(DELETE_MULTIPLE_TIPS): {
      // Both Maps have to lose the tips, or a deleted tip would live on as a draft.
      const { tipsCids } = originalData;
      return { ...state, tips: state.tips.deleteAll(tipsCids), tempTips: state.tempTips.deleteAll(tipsCids) };
    }
    case CREATE_TIP_FILE_UPLOAD: {
      // The starting values stand after the spread, so data can't override them. A second upload
      // of the same path replaces the first.
      const upload: TipUpload = {
        ...data,
        progress: 0,
        error: null,
        status: 'requested',
        supposedFinalUrl: null,
      };
      return { ...state, uploads: state.uploads.set(upload.sourceFilePath, upload) };
    }
    // Also serves a repeated try: the error and the old progress are wiped before the new address
    // is set.
    case TIP_START_UPLOAD:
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
      return { ...state, frames: state.frames.set(data.asset.cid, data.frames) };
    case LOGOUT:
    case SELECTED_ACTING_USER_ID:
      return initialState;
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};
