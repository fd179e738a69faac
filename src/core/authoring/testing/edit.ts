import type { AppState } from '@/core/store/state/AppState';
import type { AppAction, AppDispatch, Thunk } from '@/core/store/types';
import type { AuthoredChapter, AuthoredLesson, AuthoredQuestion, AuthoredQuizz } from '../records';

/** The lesson that an edit operation stores, or nothing where it stores none. */
export const edit = (operation: Thunk<unknown>): AuthoredLesson | undefined => {
  const stored: AppAction[] = [];
  const dispatch = ((action: AppAction | Thunk<unknown>) => {
    // Nested thunks get the same dispatch, so their actions are caught too. The state they read is
    // an empty object.
    if (typeof action === 'function') return action(dispatch, () => ({}) as AppState);
    if (action.type === 'UPDATE_LOCAL_LESSON') stored.push(action);
    return action;
  }) as AppDispatch;
  dispatch(operation);
  // With several stored lessons, the first counts.
  return stored[0]?.data;
};

export const editChapter = (operation: Thunk<unknown>): AuthoredChapter | undefined =>
  edit(operation)?.chapters?.[0];

export const lessonWith = (...chapters: readonly AuthoredChapter[]): AuthoredLesson => ({
  _id: 'lesson',
  chapters,
});

export const lessonWithQuizz = (
  questions: readonly AuthoredQuestion[],
  fields: AuthoredQuizz = {},
): AuthoredLesson => lessonWith({ _id: 'chapter', quizz: { type: 'question-list', questions, ...fields } });
