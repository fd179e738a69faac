/*
 * Gives people with points, apart from one person with a record elsewhere or none here, a lesson
 * that is begun but has no answers. If no placed lesson has the wanted rank, the list is empty.
 */
import type { Progress } from '../data';
import { id } from './ids';
import { people } from './people';
import { placedLessons } from './tracks';

const DAY = 86_400_000;
const ALEX = id('person', 1);
const BEGUN = 17;

/** Whoever has points has also begun something; only newcomers are led through the introduction. */
export const recallBegunLessons = (): readonly Progress[] => {
  const lesson = placedLessons.find(({ rank }) => rank === BEGUN);
  if (!lesson) return [];
  return people
    .filter(({ _id, points }) => points > 0 && _id !== ALEX)
    .map(({ _id }, index) => {
      // The index counts after the filter, so ids have no gaps. Dates lie a minute apart: index 2
      // is six days and two minutes ago.
      const date = new Date(Date.now() - 6 * DAY - index * 60_000).toISOString();
      return {
        _id: id('other', 92_000_000 + index),
        clientId: `begun-${index}`,
        _userId: _id,
        _lessonId: lesson._id,
        lessonVersion: 1,
        answers: [],
        achieved: 0,
        stats: { progressInPercent: 0, success: false, isPerfectScore: false },
        startDate: date,
        lastDate: date,
        isHistory: true,
        countedPoints: 0,
      };
    });
};
