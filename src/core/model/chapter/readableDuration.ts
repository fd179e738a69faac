/*
 * Reads a chapter's length in seconds from getChapterDuration and multiplies it by 1000 on the way
 * to humanize, 120 becoming 120000.
 */
import { humanize } from '@/i18n/durations';
import type { Chapter } from '../records/lessons';
import { getChapterDuration } from './rules';

/** "2 minutes", in the user's language. */
export const humanizeSeconds = (seconds: number, language?: string): string =>
  humanize(seconds * 1000, language);

export const getReadableChapterDuration = (chapter: Chapter | undefined, language?: string): string =>
  humanizeSeconds(getChapterDuration(chapter), language);
