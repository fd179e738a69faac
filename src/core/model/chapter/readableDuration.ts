import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import type { Chapter } from '../records/lessons';
import { getChapterDuration } from './rules';

/** "2 minutes", in the user's language. */
export const humanizeSeconds = (seconds: number): string =>
  dayjs.duration(seconds, 'seconds').locale(getLanguage()).humanize();

export const getReadableChapterDuration = (chapter: Chapter | undefined): string =>
  humanizeSeconds(getChapterDuration(chapter));
