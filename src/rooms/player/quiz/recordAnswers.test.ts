/*
 * Plays a quiz of two questions through a real store and compares the points of the profile with
 * what pointsWon reports. Both have to agree with the sum worked out by hand, in a capsule and in
 * a session.
 */
import { finishLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { pointsWon } from '@/core/model/progress/scoring';
import { makeChapter, makeLesson, makeQuestion, makeQuizz, makeRecord } from '@/core/model/testing/makers';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { replyQuizz, updateQuestionStartTimeStamp } from './recordAnswers';

const right = { type: 'choice-ref', value: 1 } as const;
const quick = makeQuestion({ _id: 'quick', maxDelay: 15_000, areBonusPointsEnabled: true });
const precious = makeQuestion({ _id: 'precious', points: 30 });
const chapter = makeChapter({ quizz: makeQuizz([quick, precious], { points: 4 }), points: 3 });
const lesson = makeLesson({ chapters: [chapter], points: 57 });

// The sums name quick, precious, the quiz, the chapter and the finish, in this order: 59 for the
// capsule, 51 for the session. Only quick has its bonus enabled, so it brings 12 in both, while
// precious rises from 30 to 32 in the session.
it.each([
  ['a capsule', {}, 12 + 30 + 4 + 3 + 10],
  // There every quick answer earns a bonus, and finishing nothing.
  ['a session', { _lessonSessionId: 'session' }, 12 + 32 + 4 + 3],
])(
  'after %s the total has grown by what the end page says, however often was pressed',
  (_where, fields, won) => {
    const store = configureStore()(buildReducers());
    const lessonActive = makeRecord(fields);
    store.dispatch({ type: 'CREATE_ACTIVE_LESSON', payload: lessonActive, timestamp: 1 });
    for (const question of [quick, precious]) {
      // This has to come before the reply, as nothing is stored for a question that has an answer.
      store.dispatch(
        updateQuestionStartTimeStamp({ lessonActive, questionId: question._id, quizzName: 'quizz' }),
      );
      const reply = replyQuizz({
        lesson,
        lessonActive,
        question,
        chapter,
        answerResults: [right],
        quizzName: 'quizz',
      });
      store.dispatch(reply);
      // The second press finds the question answered and returns before any points are added.
      store.dispatch(reply);
    }
    store.dispatch(finishLesson({ lesson, lessonActive }));
    const finished = store.dispatch(getCurrentLessonActive(lessonActive));
    expect([store.getState().userProfile.points, pointsWon(lesson, finished)]).toEqual([won, won]);
  },
);
