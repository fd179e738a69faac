/*
 * Checks the joined lesson selectors against states built by the makers: which copy and which
 * record win, how chapters are ordered, what stays hidden and when the very same object must come
 * back. The first two tests share `stored`, and the third builds its own state and moves only the
 * clock.
 */
import { Map } from 'immutable';
import { byId, makeLesson, makeRecord, makeState } from '../testing/makers';
import { getAllAvailableLessons, getAllLessons, getLessonFromId } from './sources';

/**
 * The chapter with index 2 is entered before the one with index 1, so a list that kept the order
 * of entry would fail.
 */
const stored = makeState({
  lessonsCatalog: { lessons: byId(makeLesson({ title: 'Catalogue copy' }), makeLesson({ _id: 'other' })) },
  lessonsPrivate: {
    lessonsPrivate: byId(
      makeLesson({ title: 'Own copy' }),
      makeLesson({ _id: 'hidden', visibilityMode: 'live' }),
    ),
  },
  lessonsChapters: {
    chapters: Map([
      [
        'lesson',
        Map([
          ['b', { _id: 'b', index: 2 }],
          ['a', { _id: 'a', index: 1 }],
        ]),
      ],
    ]),
  },
  lessonsActive: {
    lessonsActive: Map([['lesson', makeRecord({ achieved: 50 })]]),
    lessonsActiveTemp: Map([['lesson', makeRecord({ achieved: 100 })]]),
  },
});

it('joins lessons, chapters and the newest record', () => {
  const lesson = getAllAvailableLessons(stored).get('lesson');
  expect(lesson).toMatchObject({ title: 'Own copy', lessonAchieved: true, lessonActive: { achieved: 100 } });
  expect(lesson?.chapters?.map(({ _id }) => _id)).toEqual(['a', 'b']);
  // `toBe` compares identity: two lookups with unchanged inputs must give one object.
  expect(getLessonFromId(stored, 'lesson')).toBe(getLessonFromId(stored, 'lesson'));
  expect(getAllLessons(stored).has('hidden')).toBe(true);
  expect(getAllAvailableLessons(stored).has('hidden')).toBe(false);
});

it('is not worked out again for a change elsewhere', () => {
  // The root and `share` are new objects, but the slices that the selectors read keep their
  // references.
  const changed = { ...stored, share: { ...stored.share } };
  expect(getAllAvailableLessons(changed)).toBe(getAllAvailableLessons(stored));
});

it('lists a lesson from the minute in which it opens, though nothing else changes', () => {
  const opens = Date.parse('2030-05-06T10:00:00.000Z');
  const visibilityCondition = { startDate: new Date(opens).toISOString() };
  const lessonsPrivate = byId(makeLesson({ visibilityMode: 'date', visibilityCondition }));
  const before = makeState({ lessonsPrivate: { lessonsPrivate }, appEvents: { now: opens - 60_000 } });
  const at = (now: number) => getAllAvailableLessons({ ...before, appEvents: { now } });
  // The opening moment itself counts: the lesson is listed at exactly `startDate`.
  expect([opens - 60_000, opens, opens + 60_000].map((now) => at(now).size)).toEqual([0, 1, 1]);
  // No further opening falls in this minute, so the same map must come back.
  expect(at(opens + 60_000)).toBe(at(opens));
});
