/*
 * Leads a learner through the pages of a tip and keeps the progress in the store. Opening it
 * starts a record, page 1 notes the question as shown, an answer is added, and turning to the last
 * page finishes the tip. A preview takes the same path on a local record, so the layouts need not
 * tell the two apart to show progress. Page turns go through `changePage`, which can refuse them.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { goBack } from '@/common/navigation/navigationService';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { startTipsActivity } from '@/core/activity/activityActions';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isAppActive, isDesktop } from '@/core/context/appContextSelectors';
import type { AnswerResult } from '@/core/model/records/progress';
import type { ActiveTip, Tip } from '@/core/model/records/tips';
import { getActiveTips, getInitialIndexForTip, isTipComplete } from '@/core/model/tip/activity';
import { getTipQuestion, getTipTitle } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  answerTipsQuestion,
  displayTipsQuestion,
  finishTips,
  startTips,
  withAnswer,
} from '@/rooms/tips/progress/tipProgress';
import { PagesTurned } from './TipPageTitle';
import { TipsViewDesktop } from './TipsViewDesktop';
import { TipsViewStory } from './TipsViewStory';
import { getNbrOfPages, isLastPageOpen } from './tipPages';
import { useReadingTime } from './useReadingTime';

interface ConnectedTipsViewContentProps {
  readonly tip: Tip;
  /** An author looks at the own tip: nothing is recorded. */
  readonly isPreview?: boolean;
}

const NO_RESULTS: readonly AnswerResult[] = [];

/** A tip as the learner goes through it, and all that is kept of that. */
export const ConnectedTipsViewContent = ({ tip, isPreview = false }: ConnectedTipsViewContentProps) => {
  const dispatch = useAppDispatch();
  const isWide = useAppSelector(isDesktop);
  const isInFront = useAppSelector(isAppActive);
  const stored = useAppSelector((state) => getActiveTips(state, tip._id));
  // A preview can be gone through like the tip itself, but leaves no trace.
  const [previewed, setPreviewed] = useState<ActiveTip>({ clientId: '', answers: [] });
  const record = isPreview ? previewed : stored;
  const firstPage = useAppSelector((state) => (isPreview ? 0 : getInitialIndexForTip(state, tip._id)));
  const nbPages = getNbrOfPages(tip);
  // For a tip without pages this is 0 rather than -1, so the opening index cannot be negative.
  const lastPage = Math.max(0, nbPages - 1);
  // Only the first render counts: finishing sets `firstPage` back to 0, and the learner must not
  // be thrown off the last page by that. A stored 2 in a tip of two pages opens at 1.
  const [pageIndex, setPageIndex] = useState(Math.min(firstPage, lastPage));
  const [hasTurned, setHasTurned] = useState(false);
  const [chosen, setChosen] = useState(NO_RESULTS);
  const tipId = tip._id ?? '';
  const isRecorded = !isPreview && Boolean(tip._id);

  // As an effect event it reads the latest `tip`, while the effect below runs again only for
  // another `tipId`.
  const start = useEffectEvent(() => {
    if (isRecorded) dispatch(startTips(tip));
  });
  useEffect(() => {
    start();
    setMonitoringData('tipsId', tipId);
    return () => setMonitoringData('tipsId', undefined);
  }, [tipId]);

  const question = getTipQuestion(tip);
  const shownQuestionId = isRecorded && pageIndex === 1 ? question?._id : undefined;
  const hasRecord = Boolean(stored);
  // `displayTipsQuestion` does nothing without a record, so `hasRecord` is a dependency that
  // brings the effect back once there is one.
  useEffect(() => {
    if (shownQuestionId && hasRecord) dispatch(displayTipsQuestion(tipId, shownQuestionId));
  }, [dispatch, tipId, shownQuestionId, hasRecord]);

  useScreenActivity(
    () => startTipsActivity({ tipsId: tipId, tipsActiveCid: record?.clientId ?? '' }),
    !isRecorded || !record || !isInFront,
  );

  const changePage = (index: number): void => {
    if (index < 0 || index > lastPage) return;
    // Has to stand before the next line, or a page that is still closed would finish the tip.
    if (index === lastPage && !isLastPageOpen(tip, record)) return;
    // For a tip without pages `nbPages - 1` is -1, which no index matches, so nothing is finished.
    if (isRecorded && index === nbPages - 1 && !isTipComplete(record)) dispatch(finishTips(tipId));
    setPageIndex(index);
    setHasTurned(true);
  };
  const validateAnswer = (results: readonly AnswerResult[]): void => {
    if (!question) return;
    if (isRecorded) dispatch(answerTipsQuestion(tipId, question._id, results));
    else setPreviewed((current) => withAnswer(current, question._id, { results, endTimeStamp: Date.now() }));
  };
  // An automatic turn uses `changePage` too and so meets the same checks as a press.
  const { startReading, stopReading } = useReadingTime(tip, pageIndex === 0, () => changePage(1));

  const Layout = isWide ? TipsViewDesktop : TipsViewStory;
  return (
    <PagesTurned value={hasTurned}>
      <UnseenTitle title={getTipTitle(tip)} />
      <Layout
        tip={tip}
        tipsActive={record}
        isPreview={isPreview}
        pageIndex={pageIndex}
        changePage={changePage}
        onClose={() => goBack()}
        chosen={chosen}
        onChoose={setChosen}
        onValidateAnswer={validateAnswer}
        onVideoEnd={startReading}
        onVideoPlay={stopReading}
      />
    </PagesTurned>
  );
};
