/*
 * Puts a lesson card into one spoken line: title, kind, lock, status, duration, session countdown,
 * expiry and the caller's note, in that order. Each part is either a text or something falsy, and
 * what is falsy is dropped before the rest is joined with commas.
 */
import { getLessonProgressionInfos } from '@/core/learner-api/display/lessonDisplay';
import { isBattle, isSessionLesson } from '@/core/model/lesson/getters';
import { getLessonLock } from '@/core/model/lesson/lock';
import { getLessonProgression } from '@/core/model/lesson/progression';
import { getReadableDuration } from '@/core/model/lesson/readableDuration';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { useExpiryText } from './LessonExpiry';
import { useSessionCountdown } from './useSessionCountdown';

/**
 * Turns a progression type into the last part of a translation key. Neutral has none, so a lesson
 * not begun is given no status.
 */
const STATUSES = { success: 'success', danger: 'failed', warning: 'inProgress', neutral: undefined } as const;

/** All that a card shows, for those who hear it: a button's name stands for everything inside. */
export const useSpokenLesson = (lesson: DecoratedLesson, note?: string): string => {
  const t = useTranslate();
  const language = useLanguage();
  const isLocked = useAppSelector((state) => getLessonLock(state, lesson) !== undefined);
  const expiry = useExpiryText(lesson);
  const countdown = useSessionCountdown(lesson);
  const { lessonActive } = lesson;
  const say = (key: string, values?: Readonly<Record<string, string>>): string =>
    t(`global-user:accessibility.item.lesson.${key}`, values);

  // Called without the translate function, as only the type is used here and not the label.
  const status = STATUSES[getLessonProgressionInfos({ lesson, lessonActive }).type];
  // The percentage is said only in progress: type warning at 40 gives the status text followed by
  // "40%", while success gives its status alone.
  return [
    say('label', { title: lesson.title ?? '' }),
    isBattle(lesson) && say('type.battle'),
    isSessionLesson(lesson) && say('type.session'),
    isLocked && say('type.locked'),
    status && say(`status.${status}`),
    status === 'inProgress' && `${getLessonProgression(lesson, lessonActive)}%`,
    say('duration', { duration: String(getReadableDuration(lesson, language)) }),
    countdown,
    expiry,
    note,
  ]
    .filter(Boolean)
    .join(', ');
};
