import { concatMap, type Observable } from 'rxjs';
import type { LessonActivity } from '@/core/model/records/lessons';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { fetchSingleLessonActivity, type LessonRating, rateLesson } from './requests';

/** Rates a lesson, and brings the figures that the rating changed. */
export const rateLessonAndFetchLessonActivity =
  (rating: LessonRating): Thunk<Observable<HttpResponse<LessonActivity>>> =>
  (dispatch) =>
    dispatch(rateLesson(rating)).pipe(concatMap(() => dispatch(fetchSingleLessonActivity(rating._lessonId))));
