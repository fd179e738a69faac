import { useEffect, useState } from 'react';
import { Subscription } from 'rxjs';
import { fetchEdflexResourceActivity } from '@/core/learner-api/progress/requests';
import type { Page } from '@/core/model/chapter/contentPages';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch } from '@/core/store/hooks';
import { isServiceInTrouble } from '@/core/store/request/serviceTrouble';
import { captureException } from '@/platform/crashReporting/crashReporting';

const POLL_INTERVAL = 3000;

/** Whether the learner has finished what the page leads to at a partner's. Pages without such a thing count as done. */
export const useIsOutsideResourceDone = (
  page: Page | undefined,
  lessonActive: LessonActive | null | undefined,
): boolean => {
  const dispatch = useAppDispatch();
  const [donePageId, setDonePageId] = useState<string>();
  const pageId = page?._id;
  const resourceId = page?.externalContent?.edflexInfos?.id;
  const recordId = lessonActive?._id;
  const isDone = !resourceId || donePageId === pageId;

  useEffect(() => {
    if (isDone || !pageId || !resourceId || !recordId) return undefined;
    const ask = () =>
      dispatch(
        fetchEdflexResourceActivity({ resourceId, contentPageId: pageId, lessonActiveId: recordId }),
      ).subscribe({
        next: ({ body }) => {
          if (body.data?.[0]?.attributes?.status === 'completed') setDonePageId(pageId);
        },
        error: captureException,
      });
    // On a slow line an answer takes longer than the pause: each question waits for its own. They are not added to the first one:
    // what is added to a subscription that has ended is ended at once.
    const questions = new Subscription();
    questions.add(ask());
    const timer = setInterval(() => {
      if (!isServiceInTrouble()) questions.add(ask());
    }, POLL_INTERVAL);
    return () => {
      clearInterval(timer);
      questions.unsubscribe();
    };
  }, [dispatch, isDone, pageId, resourceId, recordId]);

  return isDone;
};
