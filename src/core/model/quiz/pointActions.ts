import {
  ADD_POINTS_FOR_CORRECT_ANSWER,
  ADD_POINTS_SUCCESS_ADAPTIVE_LESSON,
  ADD_POINTS_SUCCESS_LESSON,
} from '@/core/store/actions/generalActionTypes';
import type { AppAction } from '@/core/store/types';
import { END_QUIZZ_POINTS, ENTRY_QUIZZ_POINTS, POINTS_SUCCESS_LESSON, QUIZZ_NAMES } from './vocabularies';

// They raise the learner's total at once; the service works out the real one.

const addPoints = (type: string, points: number): AppAction => ({ type, points });

export const addEntryQuizzPoints = (): AppAction =>
  addPoints(ADD_POINTS_FOR_CORRECT_ANSWER, ENTRY_QUIZZ_POINTS);

export const addEndQuizzPoints = (): AppAction => addPoints(ADD_POINTS_FOR_CORRECT_ANSWER, END_QUIZZ_POINTS);

export const addQuizzPoints = (quizzName?: string): AppAction =>
  quizzName === QUIZZ_NAMES.BEFORE ? addEntryQuizzPoints() : addEndQuizzPoints();

export const addPointsForLessonSuccess = (): AppAction =>
  addPoints(ADD_POINTS_SUCCESS_LESSON, POINTS_SUCCESS_LESSON);

export const addPointsForAdaptiveLessonSuccess = (points?: number): AppAction =>
  addPoints(ADD_POINTS_SUCCESS_ADAPTIVE_LESSON, points || POINTS_SUCCESS_LESSON);
