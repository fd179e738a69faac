import { concatMap, type Observable } from 'rxjs';
import type { LessonActivity } from '@/model/records/lessons';
import type { HttpResponse } from '@/platform/network/types';
import type { Thunk } from '@/store/types';
import { fetchSingleLessonActivity, type LessonRating, rateLesson } from './requests';

/** Rates a lesson, and brings the figures that the rating changed. */
export const rateLessonAndFetchLessonActivity =
  (rating: LessonRating): Thunk<Observable<HttpResponse<LessonActivity>>> =>
  (dispatch) =>
    dispatch(rateLesson(rating)).pipe(concatMap(() => dispatch(fetchSingleLessonActivity(rating._lessonId))));
