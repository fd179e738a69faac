/*
 * Turns people and their scores into ranked lists. Both entry points pair each person with a score
 * and hand the pairs to `rank`, which sorts them and numbers the places. Within one lesson the
 * score comes from the person's attempts or, without any, from an invented result.
 */
import type { ScoreEntry } from '../../src/core/model/records/people';
import type { Person } from '../content/people';
import type { PlacedLesson } from '../content/tracks';
import type { Data, Progress } from '../data';
import { showPerson } from '../people';
import { getPoints } from './scoring';

interface Scored {
  readonly person: Person;
  readonly score: number;
}

const toEntry = (data: Data, { person, score }: Scored): Omit<ScoreEntry, 'rank'> => {
  const { _id, userName, userImg, points } = showPerson(data, person);
  return { _userId: _id, userName, userImg, score, points };
};

/** Best first. Equal scores share their rank. */
export const rank = (data: Data, scored: readonly Scored[]): readonly ScoreEntry[] => {
  const entries = scored.map((item) => toEntry(data, item)).sort((one, other) => other.score - one.score);
  // The first entry with an equal score gives the rank, which needs the sorted order: scores 30,
  // 20, 20, 10 get ranks 1, 2, 2, 4.
  return entries.map((entry) => ({
    ...entry,
    rank: entries.findIndex(({ score }) => score === entry.score) + 1,
  }));
};

export const rankByPoints = (data: Data, people: readonly Person[]): readonly ScoreEntry[] =>
  rank(
    data,
    people.map((person) => ({ person, score: showPerson(data, person).points })),
  );

/**
 * These expect the scores oldest first; `rankInLesson` takes the best score for a mode not listed
 * here.
 */
const MODES: Readonly<Record<string, (scores: readonly number[]) => number>> = {
  lessonFirstScore: (scores) => scores[0] ?? 0,
  lessonLastScore: (scores) => scores.at(-1) ?? 0,
  lessonCombinedScore: (scores) => scores.reduce((sum, score) => sum + score, 0),
};

/** Colleagues whom nobody plays have a result all the same, always the same one. */
const inventScore = ({ points }: Person, lesson: PlacedLesson): number => {
  // A lesson of 50 points gives 4 steps; with its rank 2 and a person's 120 points, 134 % 4 is 2,
  // so the score is 30.
  const steps = Math.max(1, Math.floor((lesson.points ?? 0) / 10) - 1);
  return points ? (1 + ((points + lesson.rank * 7) % steps)) * 10 : 0;
};

export const rankInLesson = (
  data: Data,
  lesson: PlacedLesson,
  asking: Person,
  people: readonly Person[],
): readonly ScoreEntry[] => {
  if (lesson.rankingMode === 'none') return [];
  const choose = MODES[String(lesson.rankingMode)] ?? ((scores: readonly number[]) => Math.max(0, ...scores));
  const scored = people.flatMap((person) => {
    const records = data.records.progress
      .filter(({ _lessonId, _userId }: Progress) => _lessonId === lesson._id && _userId === person._id)
      .sort((one, other) => one.lastDate.localeCompare(other.lastDate));
    if (records.length) return [{ person, score: choose(records.map(getPoints)) }];
    // Whoever asks is never given an invented score: without an attempt they are missing from the
    // list. They are known by identity, so `asking` must be the very object in `people`.
    const score = person === asking ? 0 : inventScore(person, lesson);
    return score ? [{ person, score }] : [];
  });
  return rank(data, scored);
};
