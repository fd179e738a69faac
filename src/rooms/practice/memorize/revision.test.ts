/*
 * Plays revision sessions through the project's own reducers and checks what the state holds
 * afterwards. The first test drives one session from start to finish with a small dispatch over a
 * local variable. The second uses the configured store to see which recorded sessions are closed
 * late, and the last walks the limits of the score bands.
 */
import { Map } from 'immutable';
import { byId, makeQuestion, makeState } from '@/core/model/testing/makers';
import {
  CREATE_REVISION_SESSION,
  FETCH_REVISION_QUESTIONS,
  START_CONSOLIDATION_SESSION,
} from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import type { AppDispatch } from '@/core/store/types';
import {
  answerRevisionQuizz,
  endLostRevisions,
  finishRevision,
  nextRevisionQuestion,
  resetRevisionSession,
  startRevisionSession,
} from './revisionActions';
import { activeRevision, currentRevisionQuizzes } from './revisionSelectors';
import { getScoreBand } from './scoreBands';

it('plays the questions that count, and gives the points of a session once', () => {
  const reduce = buildReducers();
  const questions = byId(
    makeQuestion({ _id: 'one' }),
    makeQuestion({ _id: 'two' }),
    makeQuestion({ _id: 'opinion', survey: true }),
  );
  // Left unfinished while the device's clock ran ahead.
  const abandoned = { cid: 'abandoned', startTimeStamp: Date.now() + 1e9, answers: [] };
  // The abandoned record starts 1e9 ms in the future, so a lookup by latest date would end that
  // one instead of the session played here.
  let state = makeState({
    revisions: { questions, revisions: Map([[abandoned.cid, abandoned]]) },
    userProfile: { _id: 'user', points: 10 },
  });
  // Thunks get this same dispatch and a getter, so nested dispatches also end up in `state`. It is
  // reassigned each time, so read it again after every dispatch.
  const dispatch = ((action: unknown) => {
    if (typeof action === 'function') return action(dispatch, () => state);
    state = reduce(state, action as never);
    return action;
  }) as AppDispatch;

  dispatch(startRevisionSession());
  const [first] = currentRevisionQuizzes(state).questions;
  // A refresh ends while the session is played, and brings other questions.
  state = reduce(state, { type: resolve(FETCH_REVISION_QUESTIONS), payload: [makeQuestion({ _id: 'new' })] });
  // Two remain: the survey question was filtered out at the start, and the refreshed question
  // stays out because the session plays its own copy.
  expect(currentRevisionQuizzes(state).questions).toHaveLength(2);
  if (first)
    dispatch(answerRevisionQuizz({ question: first, answerResults: [{ type: 'choice-ref', value: 1 }] }));
  // With two questions, index 0 may move to 1, but from 1 there is nothing left to move to.
  expect(dispatch(nextRevisionQuestion(2))).toBe(true);
  expect(dispatch(nextRevisionQuestion(2))).toBe(false);

  const { pointsWon, successRatio } = currentRevisionQuizzes(state);
  // One right answer out of one given makes 100 per cent. The unanswered question doesn't lower
  // the ratio.
  expect([pointsWon, successRatio]).toEqual([1, 100]);
  dispatch(finishRevision(pointsWon));
  dispatch(finishRevision(pointsWon));
  // 10 points plus 1: the second finish finds an end time on the record and dispatches nothing.
  expect(state.userProfile.points).toBe(11);
  // The learner doesn't see the question's lesson: its answer isn't sent.
  expect(activeRevision(state)).toMatchObject({ endTimeStamp: expect.any(Number), answers: [] });
});

it('counts a session that the device lost, and none that was given up', () => {
  const answers = [{ _questionId: 'question', results: [{ type: 'choice-ref', value: 1 }], timestamp: 7 }];
  const makeSession = (cid: string, startTimeStamp: number) => ({ cid, startTimeStamp, answers });
  const { dispatch, getState } = configureStore()(buildReducers());
  const record = (revision: object) => dispatch({ type: CREATE_REVISION_SESSION, revision });
  const listEnded = () =>
    [...getState().revisions.revisions.values()].flatMap(({ cid, endTimeStamp }) =>
      endTimeStamp ? cid : [],
    );

  // Starts 1 and 2 are not later than the session start 2 that is dispatched below, so neither
  // record may be ended, not even after the reset.
  record(makeSession('left for the next', 1));
  record(makeSession('given up', 2));
  dispatch({ type: START_CONSOLIDATION_SESSION, startTime: 2, questionIds: [], questions: Map() });
  dispatch(resetRevisionSession());
  dispatch(endLostRevisions());
  expect(listEnded()).toEqual([]);
  // Start 3 is later than the last start known to the device, which marks this session as lost.
  record(makeSession('lost', 3));
  dispatch(endLostRevisions());
  expect(listEnded()).toEqual(['lost']);
});

// The limits are exclusive: 75 itself falls into the band below.
it.each([
  [75.1, 'plus75'],
  [75, 'minus75'],
  [50, 'minus50'],
  [25, 'minus25'],
])('%d%% is %s', (ratio, band) => {
  expect(getScoreBand(ratio)).toBe(band);
});
