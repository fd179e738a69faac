/*
 * Runs `goToNextContent` on a reviewed attempt against a fixed state, and reads the question it
 * leads to from the last call of the mocked `navigate`.
 */
import { Map } from 'immutable';
import {
  byId,
  makeAnswer,
  makeLesson,
  makeQuestion,
  makeQuizz,
  makeRecord,
  makeState,
} from '@/core/model/testing/makers';
import { navigate } from '../navigationService';
import { goToNextContent } from './lessonNavigation';

jest.mock('../navigationService', () => ({
  ...jest.requireActual('../navigationService'),
  navigate: jest.fn(),
}));

it('leads through the attempt of a learner question by question, however far one has come oneself', () => {
  // Both the learner's attempt and one's own record answer the first two of three questions. A
  // jump to the first unanswered one would give 2 each time, not 0, 1, 2.
  const answered = ['one', 'two'].map((_id) => makeAnswer(_id, { type: 'choice-ref', value: 1 }));
  const quizz = makeQuizz(['one', 'two', 'three'].map((_id) => makeQuestion({ _id })));
  const theirs = makeRecord({ _id: 'attempt', clientId: 'theirs', _userId: 'learner', answers: answered });
  const state = makeState({
    lessonsCatalog: { lessons: byId(makeLesson()) },
    lessonsChapters: { chapters: Map([['lesson', Map([['chapter', { _id: 'chapter', quizz }]])]]) },
    lessonsActive: {
      lessonsActive: Map([['lesson', makeRecord({ answers: answered })]]),
      lastLessonsActiveByLearnerAndLesson: Map([['learner', Map([['lesson', [theirs]]])]]),
    },
  });
  // Takes the place of the store: a thunk runs with this same function, however deep thunks nest,
  // and a plain action changes nothing. So the three calls start from the same state.
  const dispatch = (action: unknown): unknown =>
    typeof action === 'function' ? action(dispatch, () => state) : action;
  const getQuestionAfter = (contentIndex?: number) => {
    // Without an index there is no content type either: nothing of the chapter has been left yet,
    // and question 0 comes next.
    const contentType = contentIndex === undefined ? undefined : 'quizz';
    const review = { lessonId: 'lesson', reviewedUserId: 'learner', reviewedLessonActiveId: 'attempt' };
    dispatch(goToNextContent({ ...review, chapterIndex: 0, contentType, contentIndex }));
    return jest.mocked(navigate).mock.lastCall?.[1];
  };
  expect([undefined, 0, 1].map(getQuestionAfter)).toMatchObject(
    [0, 1, 2].map((questionIndex) => ({ params: { questionIndex } })),
  );
});
