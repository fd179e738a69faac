import {
  ADD_POINTS_FOR_CORRECT_ANSWER,
  ADD_POINTS_SUCCESS_ADAPTIVE_LESSON,
  ADD_POINTS_SUCCESS_LESSON,
} from '@/core/store/actions/generalActionTypes';
import type { AppAction } from '@/core/store/types';
import { POINTS_SUCCESS_LESSON } from './vocabularies';

// They raise the learner's total at once, by what the end page will say; the service works out the same.

const addPoints = (type: string, points: number): AppAction => ({ type, points });

export const addQuizzPoints = (points: number): AppAction => addPoints(ADD_POINTS_FOR_CORRECT_ANSWER, points);

export const addPointsForLessonSuccess = (points: number): AppAction =>
  addPoints(ADD_POINTS_SUCCESS_LESSON, points);

export const addPointsForAdaptiveLessonSuccess = (points?: number): AppAction =>
  addPoints(ADD_POINTS_SUCCESS_ADAPTIVE_LESSON, points || POINTS_SUCCESS_LESSON);
