import { createSelector } from 'reselect';
import { BehaviorSubject, defer, filter, finalize, type Observable, take } from 'rxjs';
import type { Tip, TipVideo } from '@/core/model/records/tips';
import { tipHasUploadedContent } from '@/core/model/tip/completeness';
import { findClash, getEditTipList } from '@/core/model/tip/editTips';
import { getTipPlan, hasOpenChanges, isReadByOthers } from '@/core/model/tip/marks';
import { CREATE_OR_UPDATE_TIP } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { EditableTip } from '@/core/store/state/tips';
import { isHeldByOtherTab } from '@/platform/tabs/tabs';
import { getFilesToUpload } from './editTipActions';

const isReadyToSend = (tip: EditableTip): boolean => {
  const plan = getTipPlan(tip);
  if (plan === 'publish' || (plan === 'save' && isReadByOthers(tip))) return tipHasUploadedContent(tip);
  return plan === 'save';
};

/** What their author wants to save or to publish, as soon as the editor is closed and readers can see its files. */
export const getTipsThatNeedToBeUpdated = createSelector(
  [(state: AppState) => state.memberTips],
  (memberTips): readonly EditableTip[] =>
    [...memberTips.tempTips.values()].filter(
      (tip) => tip.cid !== memberTips.openTipCid && !findClash(memberTips, tip) && isReadyToSend(tip),
    ),
);

type Notion = NonNullable<Tip['notion']>;

const withoutLocalFile = <File extends { readonly localUrl?: string }>({
  localUrl: _path,
  ...file
}: File): Omit<File, 'localUrl'> => file;

const cleanVideos = ([first, ...others]: readonly TipVideo[]): readonly TipVideo[] =>
  first?.videoMetaData
    ? [
        {
          ...first,
          videoMetaData: {
            ...first.videoMetaData,
            assets: first.videoMetaData.assets?.map(withoutLocalFile),
          },
        },
        ...others,
      ]
    : [...(first ? [first] : []), ...others];

const withoutLocalFiles = <SomeNotion extends Partial<Notion>>(notion: SomeNotion): SomeNotion => ({
  ...notion,
  ...(notion.icons && { icons: notion.icons.map(withoutLocalFile) }),
  ...(notion.video && { video: cleanVideos(notion.video) }),
});

const cleanNotion = ({ _id, quizz, ...notion }: Notion): Partial<Notion> => {
  const [question, ...others] = quizz?.questions ?? [];
  const { _id: _questionId, ...unnamed } = question ?? {};
  return {
    ...withoutLocalFiles(notion),
    ...(quizz && { quizz: question ? { ...quizz, questions: [unnamed, ...others] as never } : quizz }),
  };
};

/** A tip as it is published: without what concerns this device alone. The service names its page and its question. */
export const cleanupTipForPublication = ({
  _canBePublished,
  localUpdatedAt,
  localCreatedAt,
  notion,
  ...tip
}: EditableTip): Omit<EditableTip, 'notion'> & { readonly notion?: Partial<Notion> } => ({
  ...tip,
  ...(notion && { notion: cleanNotion(notion) }),
  clientCreatedAt: Date.now(),
  status: 'completed',
});

const toContents = (tip: EditableTip): EditableTip => {
  if (getTipPlan(tip) === 'publish') return cleanupTipForPublication(tip) as EditableTip;
  // The devices of its readers don't have the files of its author's.
  return isReadByOthers(tip) && tip.notion ? { ...tip, notion: withoutLocalFiles(tip.notion) } : tip;
};

const toBody = (tip: EditableTip): object => {
  // Where it came from is this device's business.
  const { madeFrom, sentAs, savedHere, ...body } = toContents(tip);
  const isWithoutPicture = tip.tipsType === 'information' && !body.notion?.icons;
  // A picture that isn't named would stay with the service.
  return isWithoutPicture ? { ...body, notion: { ...body.notion, icons: null } } : body;
};

const underWay = new BehaviorSubject<readonly string[]>([]);

export const createorUpdateTip =
  (tip: EditableTip): RequestThunk<Tip> =>
  (dispatch) =>
    defer(() => {
      underWay.next([...underWay.value, tip.cid]);
      return dispatch(
        requestAction<Tip>(
          put(() => ['member', 'tips', tip.cid], { body: toBody(tip), isActing: true }),
          CREATE_OR_UPDATE_TIP,
          tip,
        ),
      );
    }).pipe(finalize(() => underWay.next(underWay.value.filter((cid) => cid !== tip.cid))));

/** The name under which the page that edits a tip holds it. */
export const getEditingName = (tipCid: string): string => `tip/${tipCid}`;

/** What is being written in another page of the browser waits until its author has left that. */
export const getTipsToSend = (state: AppState): readonly EditableTip[] =>
  getTipsThatNeedToBeUpdated(state).filter(
    (tip) => !(hasOpenChanges(tip) && isHeldByOtherTab(getEditingName(tip.cid))),
  );

/**
 * Tips whose files may go from this page. The page in which a tip is open sends them itself: what is written there while a
 * file arrives would else take its address back, and the file is gone from the device by then.
 */
export const getTipsWithOwnFiles = (state: AppState): readonly EditableTip[] =>
  [...getEditTipList(state).values()].filter(
    (tip) =>
      getFilesToUpload(tip).length > 0 &&
      (tip.cid === state.memberTips.openTipCid || !isHeldByOtherTab(getEditingName(tip.cid))),
  );

/** Is there a file that this device has, and that the service may take? Other devices of the author may hold the rest. */
export const hasFileToUpload = (state: AppState): boolean =>
  getTipsWithOwnFiles(state)
    .flatMap(getFilesToUpload)
    .some(({ sourceFilePath }) => state.memberTips.uploads.get(sourceFilePath)?.status === 'requested');

/** Answers once none of the tips is on its way to the service. */
export const whenSavingEnds = (cids: readonly string[]): Observable<unknown> =>
  underWay.pipe(
    filter((saving) => !saving.some((cid) => cids.includes(cid))),
    take(1),
  );
