import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { catchError, EMPTY, merge } from 'rxjs';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import { replace } from '@/common/navigation/navigationService';
import { MAIN_STACK_ROUTES } from '@/common/navigation/routes';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import {
  fetchLesson,
  fetchLessonChapters,
  fetchLessonImagesDescriptions,
  fetchRankingOnCapsule,
} from '@/core/learner-api/lessons/requests';
import { fetchUserProfileCategoryProgression } from '@/core/learner-api/profile/requests';
import { keepProgress } from '@/core/learner-api/progress/keepProgress';
import { drawMissingQuestions } from '@/core/learner-api/progress/lessonLifeCycle';
import { isBattle } from '@/core/model/lesson/getters';
import type { Id } from '@/core/model/records/common';
import { downloadLessonMedias } from '@/core/offline/downloads';
import { SAVE_OPEN_LESSON } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import type { LessonScreenProps } from './lessonContext';

const DESCRIPTIONS_PAUSE = 20_000;

/** What happens when a lesson opens: its chapters come, with what their pictures show, and its ranking. */
export const useLessonOpening = ({
  lesson,
  lessonActive,
  lessonId,
  selectedBattleId,
  sessionId,
}: LessonScreenProps): void => {
  const dispatch = useAppDispatch();
  const isPreview = useAppSelector(isPreviewEnvironment);
  const hasChapters = Boolean(lesson?.chapters?.length);

  const open = useEffectEvent(() => {
    const hasRecord = Boolean(lesson && (isBattle(lesson) || selectedBattleId || lessonActive || isPreview));
    if (!lessonId || !(hasRecord || sessionId)) {
      // Without a record nothing could be kept: a lesson is begun on its start page, or by its session.
      dispatch(closeLesson());
      return undefined;
    }
    dispatch(lessonDisplayed(lessonId));
    dispatch(downloadLessonMedias(lessonId));
    setMonitoringData('lessonId', lessonId);
    setMonitoringData('lessonSessionId', sessionId ?? '');
    return afterInteractions(() => {
      if (sessionId && (isPreview || isBattle(lesson))) return;
      merge(
        dispatch(fetchRankingOnCapsule(lessonId)),
        dispatch(fetchUserProfileCategoryProgression({ profileId: 'me' })),
      )
        .pipe(catchError(() => EMPTY))
        .subscribe();
    });
  });
  const areRecordsKnown = useKnownRecords('ordinary');
  /** Whoever comes back after a sign-in, or by an address, may be here before the lesson and their record of it. */
  const isThere = Boolean(sessionId || !lessonId || (lesson && (lessonActive || areRecordsKnown)));
  useEffect(() => {
    if (!isThere) return undefined;
    const cancel = open();
    return () => {
      cancel?.();
      setMonitoringData('lessonId', undefined);
      setMonitoringData('lessonSessionId', undefined);
    };
  }, [isThere]);

  const isMissing = !lesson && !sessionId;
  useEffect(() => {
    if (!lessonId || !isMissing) return undefined;
    const request = dispatch(fetchLesson(lessonId))
      .pipe(retryLost())
      // Its start page says why it can't be had.
      .subscribe({ error: () => replace(MAIN_STACK_ROUTES.LessonStart, { lessonId }) });
    return () => request.unsubscribe();
  }, [lessonId, isMissing, dispatch]);

  useEffect(() => {
    dispatch({ type: SAVE_OPEN_LESSON, lessonId });
    return () => {
      dispatch({ type: SAVE_OPEN_LESSON });
    };
  }, [lessonId, dispatch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step counts
  useEffect(() => dispatch(keepProgress()), [lessonActive, dispatch]);

  const drawQuestions = useEffectEvent(() => {
    if (lesson && hasChapters) dispatch(drawMissingQuestions(lesson, lessonActive));
  });
  const attempt = lessonActive?.clientId;
  // Before the first question is drawn on the screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once an attempt, and when its chapters come or change.
  useLayoutEffect(() => drawQuestions(), [lesson?.chapters, attempt]);

  // The descriptions of one lesson's pictures take the place of another's: whoever comes here may have looked at others.
  useEffect(() => {
    if (!lessonId) return undefined;
    const request = dispatch(fetchLessonImagesDescriptions(lessonId))
      // The lesson goes on without them, for as long as it is open: nobody waits for the next attempt.
      .pipe(retryLost({ pause: DESCRIPTIONS_PAUSE }))
      .subscribe({ error: () => {} });
    return () => request.unsubscribe();
  }, [lessonId, dispatch]);

  const fetchedLesson = useRef<Id | undefined>(undefined);
  useEffect(() => {
    const haveJustCome = hasChapters && fetchedLesson.current === lessonId;
    if (!lessonId || haveJustCome) return undefined;
    // Who has none yet waits for them; the others only see whether something has changed.
    const request = dispatch(fetchLessonChapters(lessonId))
      .pipe(retryLost({ count: hasChapters ? 0 : undefined }))
      .subscribe({
        next: () => {
          fetchedLesson.current = lessonId;
        },
        error: () => {},
      });
    return () => request.unsubscribe();
  }, [lessonId, hasChapters, dispatch]);
};
