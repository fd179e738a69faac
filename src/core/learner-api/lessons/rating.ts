import { concatMap, type Observable } from 'rxjs';
import type { LessonActivity } from '@/core/model/records/lessons';
import { ADD_LESSON_RATING } from '@/core/store/actions/generalActionTypes';
import type { LessonRating } from '@/core/store/state/activity';
import type { ActionOf, Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { fetchSingleLessonActivity, rateLesson } from './requests';

/** Keeps what somebody thinks of a lesson. It goes to the service when there is a line. */
export const addLessonRating = (rating: LessonRating): ActionOf<typeof ADD_LESSON_RATING> => ({
  type: ADD_LESSON_RATING,
  rating,
});

/** Rates a lesson, and brings the figures that the rating changed. */
export const rateLessonAndFetchLessonActivity =
  (rating: LessonRating): Thunk<Observable<HttpResponse<LessonActivity>>> =>
  (dispatch) =>
    dispatch(rateLesson(rating)).pipe(concatMap(() => dispatch(fetchSingleLessonActivity(rating._lessonId))));
