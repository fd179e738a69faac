/*
 * Finds sessions by code and arranges them into lists for display. A search tries the codes of the
 * sessions first and falls back to those of their lessons. For display, sessions are put under a
 * formatted day label, and the resulting days then become sections that mark where the place
 * changes. Sorting works on copies, so a collection that is passed in keeps its order.
 */
import type { Map } from 'immutable';
import { memo } from '@/helpers/memo';
import { dateComparator } from '@/i18n/comparators';
import { isPastDate } from '@/i18n/dateHelpers';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { type Collection, listOf } from '../collections';
import { getAllLessonCodes } from '../lesson/access';
import type { LessonsById } from '../lesson/sources';
import type { LessonSession } from '../records/tracks';

type Sessions = Collection<LessonSession> | undefined;
type SessionList = readonly LessonSession[];

// By code

export const getSessionByAccessCode = (
  sessions: Sessions,
  code: string | undefined,
): LessonSession | undefined =>
  code
    ? listOf(sessions).find(
        (session) =>
          session.code === code ||
          session.codes?.some(({ value }) => value?.toLowerCase() === code.toLowerCase()),
      )
    : undefined;

/** The beginning of one of the lesson's codes is enough. */
export const getSessionByLessonQRCode = (
  sessions: Sessions,
  lessons: LessonsById | undefined,
  code: string | undefined,
): LessonSession | undefined =>
  code
    ? listOf(sessions).find(({ _lessonId }) =>
        getAllLessonCodes(lessons?.get(_lessonId)).some(({ value }) =>
          value?.toLowerCase().startsWith(code.toLowerCase()),
        ),
      )
    : undefined;

/**
 * An entry in a session's `codes` must match whole, ignoring case, whereas a lesson's code matches
 * by its beginning. With "abc" on one session and "ABC-1" on the lesson of another, "ABC" finds
 * the first and "abc-" the second.
 */
export const searchSessionByCode = (
  sessions: Sessions,
  lessons: LessonsById | undefined,
  code: string | undefined,
): LessonSession | undefined =>
  getSessionByAccessCode(sessions, code) ?? getSessionByLessonQRCode(sessions, lessons, code);

/**
 * Null means that no type was given or the session has no codes; undefined means that it has
 * codes, but none of this type.
 */
export const getSessionCodeByType = (
  session: LessonSession | undefined,
  type: string | undefined,
): string | null | undefined =>
  type && session?.codes?.length ? session.codes.find((code) => code.type === type)?.value : null;

// By day

const getDate = ({ startDate, creationDate }: LessonSession): string => startDate ?? creationDate ?? '';

export interface DayOfSessions {
  readonly label: string;
  readonly sessions: SessionList;
}

/** The language and today's date are part of the key: labels such as "Today" must not outlive the day. */
const group = memo(
  (sessions: Sessions, format: string, language: string, _today: string): readonly DayOfSessions[] => {
    const days: Record<string, LessonSession[]> = {};
    // Sorting before the grouping puts the earliest session first in its day, which `firstDate`
    // relies on. Dates are compared as text, so they have to be written in the same way.
    const sorted = [...listOf(sessions)].sort((one, other) =>
      getDate(one).localeCompare(getDate(other), 'en'),
    );
    for (const session of sorted) {
      const date = getDate(session);
      // Sessions without a date keep an empty label and share one group, which ends up last.
      const label = date && dayjs(date).locale(language).format(format);
      days[label] = [...(days[label] ?? []), session];
    }
    // The days are sorted by the raw date of their first session, because formatted labels do not
    // sort by time.
    return Object.entries(days)
      .map(([label, ofDay]) => ({ label, sessions: ofDay }))
      .sort((one, other) => firstDate(other).localeCompare(firstDate(one), 'en'));
  },
);

const firstDate = ({ sessions }: DayOfSessions): string => (sessions[0] ? getDate(sessions[0]) : '');

/** The latest day first; inside a day the earliest session first. */
export const groupSessionsByDay = (
  sessions: Sessions,
  format = 'LL',
  language = getLanguage(),
): readonly DayOfSessions[] => group(sessions, format, language, dayjs().format('YYYY-MM-DD'));

export interface SessionSection {
  readonly title: string;
  readonly key: string;
  readonly data: readonly (LessonSession & { readonly displayRoom?: boolean })[];
}

const getPlace = ({ location }: LessonSession): string => location?.name || location?.room || 'remote';

/** Each place is named once, where it changes. */
export const formatSessionsForSectionList = memo(
  (days: readonly DayOfSessions[]): readonly SessionSection[] =>
    days.map(({ label, sessions }) => ({
      title: label,
      key: label,
      data: sessions.map((session, position) => {
        // The first session of a day has no predecessor, so its place is shown again under each
        // title. Places A, A, remote give true, nothing, true.
        const previous = sessions[position - 1];
        return previous && getPlace(previous) === getPlace(session)
          ? session
          : { ...session, displayRoom: true };
      }),
    })),
);

// Orders

/** What is still to come first, then what is over, the latest first. */
export const sortedSessions = memo(
  (sessions: Sessions): SessionList =>
    [...listOf(sessions)].sort((one, other) => {
      const isOver = isPastDate(one.endDate);
      const isOtherOver = isPastDate(other.endDate);
      if (isOver !== isOtherOver) return isOver ? 1 : -1;
      // Both are on the same side of now here, so the state of either one can choose the
      // direction.
      return dateComparator({
        date1: one.startDate,
        date2: other.startDate,
        sortDirection: isOver ? 'DESC' : 'ASC',
      });
    }),
);

/**
 * Sessions without a start come first, and past ones are not set apart.
 */
export const sortSessionsByUpcomingDate = (sessions: Sessions): SessionList =>
  [...listOf(sessions)].sort((one, other) =>
    (one.startDate ?? '').localeCompare(other.startDate ?? '', 'en'),
  );

export type SessionsById = Map<string, LessonSession>;
