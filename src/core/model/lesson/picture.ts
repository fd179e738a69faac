import { getChapterIcon } from '../chapter/rules';
import type { Images } from '../records/common';
import { getLessonImage } from './getters';
import type { DecoratedLesson } from './types';

/** A lesson's cover, else the picture of its first chapter. */
export const getLessonPicture = (
  lesson: DecoratedLesson | undefined,
  type?: NonNullable<Images[number]['type']>,
): string | undefined => getLessonImage(lesson, type) || getChapterIcon(lesson, 0, type) || undefined;
