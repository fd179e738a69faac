import { createSelector } from 'reselect';
import type { Tip, TipVideo } from '@/core/model/records/tips';
import { isTipReadyToPublish } from '@/core/model/tip/completeness';
import { CREATE_OR_UPDATE_TIP } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { EditableTip } from '@/core/store/state/tips';

/** The drafts that their author asked to save, and those to publish whose files have all arrived. */
export const getTipsThatNeedToBeUpdated = createSelector(
  [(state: AppState) => state.memberTips.tempTips],
  (drafts): readonly EditableTip[] =>
    [...drafts.values()].filter(
      (tip) => tip._canBeSaved || (tip._canBePublished && isTipReadyToPublish(tip)),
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

const cleanNotion = ({ _id, icons, video, quizz, ...notion }: Notion): Partial<Notion> => {
  const [question, ...others] = quizz?.questions ?? [];
  const { _id: _questionId, ...unnamed } = question ?? {};
  return {
    ...notion,
    ...(icons && { icons: icons.map(withoutLocalFile) }),
    ...(video && { video: cleanVideos(video) }),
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

export const createorUpdateTip = (tip: EditableTip): RequestThunk<Tip> =>
  requestAction(
    put(() => ['member', 'tips', tip.cid], {
      body: tip._canBePublished ? cleanupTipForPublication(tip) : tip,
    }),
    CREATE_OR_UPDATE_TIP,
    tip,
  );
