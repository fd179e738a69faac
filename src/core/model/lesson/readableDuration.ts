/*
 * Turns a lesson's duration into readable text for a language, or gives the number 0 without a
 * lesson.
 */
import { humanizeSeconds } from '../chapter/readableDuration';
import { getDuration } from './getters';
import type { DecoratedLesson } from './types';

export const getReadableDuration = (
  lesson: DecoratedLesson | null | undefined,
  language?: string,
): string | 0 => (lesson ? humanizeSeconds(getDuration(lesson), language) : 0);
