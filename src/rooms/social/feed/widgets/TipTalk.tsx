/*
 * Chooses what stands below a tip. A question with an `_id` gets its first answer, and its metrics
 * are tied to the tip; anything else gets comments and metrics tied to the feed item. The action
 * bar follows the metrics in both cases.
 */
import { TipsActionButtonsBar } from '@/common/content/reactions/TipsActionButtonsBar';
import { TipsWidgetMetrics } from '@/common/content/reactions/TipsWidgetMetrics';
import { goToDiscussionListTimeline } from '@/common/navigation/navigationThunks';
import type { Tip } from '@/core/model/records/tips';
import { useAppDispatch } from '@/core/store/hooks';
import { useIsWrittenInPlace } from '@/rooms/social/discussions/writtenInPlace';
import { FirstAnswer } from './FirstAnswer';
import { ItemComments } from './ItemComments';

interface TipTalkProps {
  readonly tip: Tip;
  readonly timelineActionCommonId?: string;
}

/** What people make of a tip, and say about it: to a question the best answer, to anything else their comments. */
export const TipTalk = ({ tip, timelineActionCommonId }: TipTalkProps) => {
  const dispatch = useAppDispatch();
  const isInPlace = useIsWrittenInPlace();
  // The answers are looked up by `_id`, so a question without one falls through to the comments
  // below.
  if (tip.tipsType === 'question' && tip._id)
    return (
      <>
        <FirstAnswer tipId={tip._id} tipCid={tip.cid} />
        <TipsWidgetMetrics tip={tip} place={{ _tipsId: tip._id }} />
        <TipsActionButtonsBar tip={tip} />
      </>
    );
  // The metrics lead to the comment list unless comments are written in place or there is no id to
  // open.
  return (
    <>
      <TipsWidgetMetrics
        tip={tip}
        place={{ timelineActionCommonId }}
        onPressComments={
          isInPlace || !timelineActionCommonId
            ? undefined
            : () => dispatch(goToDiscussionListTimeline(timelineActionCommonId))
        }
      />
      <TipsActionButtonsBar tip={tip} />
      <ItemComments timelineActionCommonId={timelineActionCommonId} isCountHidden />
    </>
  );
};
