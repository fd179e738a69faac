/*
 * Checks how drawMissingQuestions fills in the questions drawn at random for an attempt. The first
 * test runs it on a real store and counts what each quiz then asks; the second makes sure that a
 * finished battle causes no change.
 */
import { Map } from 'immutable';
import { selectedQuestions } from '@/core/model/quiz/rules';
import {
  byId,
  makeAnswer,
  makeChapter,
  makeLesson,
  makeQuestion,
  makeQuizz,
  makeRecord,
  makeState,
} from '@/core/model/testing/makers';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { drawMissingQuestions } from './lessonLifeCycle';

/**
 * Three questions of which two are to be drawn, with ids such as "entry1" or "end3". A count of 3
 * below therefore means that nothing was drawn.
 */
const makeRandomQuizz = (_id: string) =>
  makeQuizz(
    ['1', '2', '3'].map((place) => makeQuestion({ _id: `${_id}${place}` })),
    { _id, random: true, questionNumber: 2 },
  );
const entryQuizz = makeRandomQuizz('entry');
const quizz = makeRandomQuizz('end');
const lesson = makeLesson({ chapters: [makeChapter({ entryQuizz, quizz })] });

// The counts are for the entry quiz, then the end quiz. A quiz with none of its questions drawn
// gets two, but one that still has a single drawn question keeps just that. An attempt with
// answers and no draw goes on asking everything.
it.each([
  ['begun before its chapters came', {}, [2, 2]],
  ['whose author replaced a quiz meanwhile', { drawQuestions: ['entry1', 'entry3', 'gone'] }, [2, 2]],
  ['with a quiz that became shorter', { drawQuestions: ['entry1', 'gone', 'end2', 'end3'] }, [1, 2]],
  ['that asks everything and has begun', { answers: [makeAnswer('end1', { value: 1 })] }, [3, 3]],
  [
    'that the service says has drawn nothing, and has begun',
    { drawQuestions: [], answers: [makeAnswer('end1', { value: 1 })] },
    [3, 3],
  ],
])('an attempt %s asks something in every quiz', (_name, fields, counts) => {
  const store = configureStore()(buildReducers());
  const record = makeRecord(fields);
  store.dispatch({ type: 'CREATE_ACTIVE_LESSON', payload: record, timestamp: 1 });
  store.dispatch(drawMissingQuestions(lesson, record));
  // Read back from the store, since the draw changes the record there and not the one made above.
  const current = store.getState().lessonsActive.lessonsActiveTemp.get('lesson');
  expect([entryQuizz, quizz].map((one) => selectedQuestions(one, current).length)).toEqual(counts);
});

it('a battle that is over stays as it was judged', () => {
  // Its only drawn question is no longer in the lesson, which would call for a new draw if the
  // battle were still on.
  const record = makeRecord({ type: 'battle', battleId: 'battle', drawQuestions: ['gone'], achieved: 100 });
  const battle = {
    clientId: 'battle',
    _lessonId: 'lesson',
    users: [{ _userId: 'user', lessonActive: record }],
  };
  const state = makeState({
    userProfile: { _id: 'user' },
    lessonsPrivate: { lessonsPrivate: byId(lesson) },
    battles: { battles: Map({ battle }) },
  });
  // A reducer that only counts: an action that gets through to the store shows up as a call.
  const changes = jest.fn(() => state);
  const { dispatch } = configureStore()(changes);
  // Calls made while the store was set up don't count.
  changes.mockClear();
  dispatch(drawMissingQuestions(lesson, record));
  expect(changes).not.toHaveBeenCalled();
});
