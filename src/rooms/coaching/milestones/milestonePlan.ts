import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import { toDay, toTimeOfDay } from '@/design-system/inputs/dateInputTypes';
import type { MilestonePlan } from '../milestoneRequests';

/** What the form holds: each date as its fields show it. */
export type MilestoneDraft = {
  /** "YYYY-MM-DD" */
  readonly day: string;
  /** "HH:mm" */
  readonly from: string;
  readonly to: string;
  /** How many days later it ends. */
  readonly extraDays: number;
  readonly address: string;
  readonly link: string;
  readonly objective: string;
  readonly isResponseRequired: boolean;
  readonly skillIds: readonly Id[];
};

const DAY = 24 * 60 * 60 * 1000;

const EMPTY: MilestoneDraft = {
  day: '',
  from: '',
  to: '',
  extraDays: 0,
  address: '',
  link: '',
  objective: '',
  isResponseRequired: false,
  skillIds: [],
};

const NOON = '12:00';
const MIDNIGHT = '00:00';

/** What ends at midnight ends with its day. */
const countExtraDays = (start: Date, end: Date): number => {
  const days = Math.round(
    (new Date(`${toDay(end)}T${NOON}`).getTime() - new Date(`${toDay(start)}T${NOON}`).getTime()) / DAY,
  );
  return days === 1 && toTimeOfDay(end) === MIDNIGHT ? 0 : Math.max(0, days);
};

export const toDraft = (milestone: Milestone | undefined): MilestoneDraft => {
  if (!milestone) return EMPTY;
  const { startDate, endDate, address, link, objective, isResponseRequired, skillIds } = milestone;
  return {
    day: startDate ? toDay(new Date(startDate)) : '',
    from: startDate ? toTimeOfDay(new Date(startDate)) : '',
    to: endDate ? toTimeOfDay(new Date(endDate)) : '',
    extraDays: startDate && endDate ? countExtraDays(new Date(startDate), new Date(endDate)) : 0,
    address: address ?? '',
    link: link ?? '',
    objective: objective ?? '',
    isResponseRequired: isResponseRequired ?? false,
    skillIds: skillIds ?? [],
  };
};

/** 09:30 ends at 10:00, and so does 09:00. */
const getNextWholeHour = (time: string): string => {
  const hour = (Number(time.slice(0, 2)) + 1) % 24;
  return `${String(hour).padStart(2, '0')}:00`;
};

/** A day that is chosen brings times along. Those that were planned for another day are kept, unless they are over. */
export const changeDay = (draft: MilestoneDraft, day: string, now = new Date()): MilestoneDraft => {
  if (!day) return { ...draft, day };
  const isToday = day === toDay(now);
  const time = toTimeOfDay(now);
  const from = isToday && draft.from < time ? time : draft.from || NOON;
  return { ...draft, day, from, to: isToday || !draft.to ? getNextWholeHour(from) : draft.to };
};

/** Something that ends at midnight ends after it began. */
export const isEndBeforeStart = ({ from, to, extraDays }: MilestoneDraft): boolean =>
  !extraDays && Boolean(from && to) && to !== MIDNIGHT && to <= from;

/** A time alone means today. An end that would lie before it moves along. */
export const changeStart = (draft: MilestoneDraft, from: string, now = new Date()): MilestoneDraft => {
  const moved = { ...draft, from };
  if (!from) return moved;
  const hasEnd = draft.to !== '' && !isEndBeforeStart(moved);
  return { ...moved, day: draft.day || toDay(now), to: hasEnd ? draft.to : getNextWholeHour(from) };
};

export const isComplete = (draft: MilestoneDraft): boolean =>
  Boolean(draft.day && draft.from && draft.to && draft.address && draft.skillIds.length) &&
  !isEndBeforeStart(draft);

const getEnd = ({ day, from, to, extraDays }: MilestoneDraft): Date => {
  const end = new Date(`${day}T${to}`);
  end.setDate(end.getDate() + extraDays);
  if (end <= new Date(`${day}T${from}`)) end.setDate(end.getDate() + 1);
  return end;
};

export const isDayOver = ({ day }: MilestoneDraft, now = new Date()): boolean =>
  day !== '' && day < toDay(now);

/** Nobody can come to what is over. One that was planned in time can still be corrected afterwards. */
export const canBeMet = (draft: MilestoneDraft, planned: MilestoneDraft, now = new Date()): boolean =>
  !(draft.day && draft.from && draft.to) ||
  (draft.day === planned.day && draft.from === planned.from && draft.to === planned.to) ||
  getEnd(draft) > now;

export const toPlan = (draft: MilestoneDraft, lang: string): MilestonePlan => {
  const { day, from, objective, address, link, isResponseRequired, skillIds } = draft;
  return {
    startDate: new Date(`${day}T${from}`).toISOString(),
    endDate: getEnd(draft).toISOString(),
    address,
    link,
    objectives: { lang, value: objective },
    isResponseRequired,
    skillIds,
  };
};
