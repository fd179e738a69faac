import type { Iso, Ms } from './records/common';

/**
 * The last of these dates that has passed. Until the next one does it stands for the present time: rules that take it
 * in place of the clock work anew when something begins or ends, and not each minute.
 */
export const findLastTurn = (dates: readonly (Iso | Ms | null | undefined)[], now: Ms): Ms =>
  dates.reduce<Ms>((latest, date) => {
    const time = date ? new Date(date).getTime() : 0;
    return time > latest && time <= now ? time : latest;
  }, 0);
