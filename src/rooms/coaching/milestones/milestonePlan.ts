import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import { toDay, toTimeOfDay } from '@/design-system/inputs/dateInputTypes';
import type { MilestonePlan } from '../milestoneRequests';

/** What the form holds: each date as its fields show it. */
export interface MilestoneDraft {
  /** "YYYY-MM-DD" */
  readonly day: string;
  /** "HH:mm" */
  readonly from: string;
  readonly to: string;
  readonly address: string;
  readonly link: string;
  readonly objective: string;
  readonly isResponseRequired: boolean;
  readonly skillIds: readonly Id[];
}

const EMPTY: MilestoneDraft = {
  day: '',
  from: '',
  to: '',
  address: '',
  link: '',
  objective: '',
  isResponseRequired: false,
  skillIds: [],
};

export const toDraft = (milestone: Milestone | undefined): MilestoneDraft => {
  if (!milestone) return EMPTY;
  const { startDate, endDate, address, link, objective, isResponseRequired, skillIds } = milestone;
  return {
    day: startDate ? toDay(new Date(startDate)) : '',
    from: startDate ? toTimeOfDay(new Date(startDate)) : '',
    to: endDate ? toTimeOfDay(new Date(endDate)) : '',
    address: address ?? '',
    link: link ?? '',
    objective: objective ?? '',
    isResponseRequired: isResponseRequired ?? false,
    skillIds: skillIds ?? [],
  };
};

const NOON = '12:00';
const MIDNIGHT = '00:00';

/** 09:30 ends at 10:00, and so does 09:00. */
const getNextWholeHour = (time: string): string => {
  const hour = (Number(time.slice(0, 2)) + 1) % 24;
  return `${String(hour).padStart(2, '0')}:00`;
};

/** A day that is chosen brings times along. Those that were planned for another day are kept. */
export const changeDay = (draft: MilestoneDraft, day: string, now = new Date()): MilestoneDraft => {
  if (!day) return { ...draft, day };
  const isToday = day === toDay(now);
  const from = draft.from || (isToday ? toTimeOfDay(now) : NOON);
  return { ...draft, day, from, to: isToday || !draft.to ? getNextWholeHour(from) : draft.to };
};

/** A time alone means today. */
export const changeStart = (draft: MilestoneDraft, from: string, now = new Date()): MilestoneDraft => {
  if (!from) return { ...draft, from };
  return { ...draft, from, day: draft.day || toDay(now), to: draft.to || getNextWholeHour(from) };
};

/** Something that ends at midnight ends after it began. */
export const isEndBeforeStart = ({ from, to }: MilestoneDraft): boolean =>
  Boolean(from && to) && to !== MIDNIGHT && to <= from;

export const isComplete = (draft: MilestoneDraft): boolean =>
  Boolean(draft.day && draft.from && draft.to && draft.address && draft.skillIds.length) &&
  !isEndBeforeStart(draft);

export const toPlan = (draft: MilestoneDraft, lang: string): MilestonePlan => {
  const { day, from, to, objective, address, link, isResponseRequired, skillIds } = draft;
  const start = new Date(`${day}T${from}`);
  const end = new Date(`${day}T${to}`);
  if (end <= start) end.setDate(end.getDate() + 1);
  return {
    startDate: start.toISOString(),
    endDate: end.toISOString(),
    address,
    link,
    objectives: { lang, value: objective },
    isResponseRequired,
    skillIds,
  };
};
