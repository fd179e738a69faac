import { useEffect } from 'react';
import { pollOnLessonActive } from '@/core/learner-api/progress/requests';
import type { Page } from '@/core/model/chapter/contentPages';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';

interface OutsideResults {
  readonly isOpen: boolean;
  readonly page: Page | undefined;
  readonly lessonActive: LessonActive | null | undefined;
}

/** Some lessons are judged elsewhere: the service hears it, and the record says so. Partners' courses ask themselves. */
export const useOutsideResults = ({ isOpen, page, lessonActive }: OutsideResults): void => {
  const dispatch = useAppDispatch();
  const isAsking = isOpen && page?.type !== 'external';
  const clientId = lessonActive?.clientId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn takes the newest copy of the record itself.
  useEffect(() => {
    const current = dispatch(getCurrentLessonActive(lessonActive));
    if (!isAsking || !current) return undefined;
    const polling = dispatch(pollOnLessonActive(current))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
    return () => polling.unsubscribe();
  }, [dispatch, isAsking, clientId]);
};
