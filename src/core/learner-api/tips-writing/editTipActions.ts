import type { TipAsset, TipImage } from '@/core/model/records/tips';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { getTipVideo, getTipVideoMetaData } from '@/core/model/tip/getters';
import { withoutMarks } from '@/core/model/tip/marks';
import { CREATE_TIP_FILE_UPLOAD, UPDATE_TIP_LOCAL } from '@/core/store/actions/generalActionTypes';
import type { EditableTip, TipUpload } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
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

/** Each file is queued once. */
export const queueFiles =
  (tip: EditableTip): Thunk =>
  (dispatch, getState) => {
    for (const data of getFilesToUpload(tip))
      if (!getState().memberTips.uploads.has(data.sourceFilePath))
        dispatch({ type: CREATE_TIP_FILE_UPLOAD, data });
  };

export const updateLocalTip =
  (tip: EditableTip): Thunk =>
  (dispatch) => {
    dispatch(queueFiles(tip));
    dispatch({ type: UPDATE_TIP_LOCAL, tip });
  };

/** Changes the tip as it stands now: a file may have arrived since the page was drawn. */
export const editTip =
  (tipCid: string, change: (tip: EditableTip) => EditableTip): Thunk =>
  (dispatch, getState) => {
    const tip = getCurrentEditedTip(getState(), tipCid);
    if (!tip) return;
    // A question is short: its draft stays without a word. What others see already is changed on purpose.
    const isAsked = tip.tipsType !== 'question' || tip.status === 'completed';
    dispatch(updateLocalTip({ ...change(withoutMarks(tip)), ...(isAsked && { tipsDidChange: true }) }));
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
