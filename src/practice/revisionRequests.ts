/*
 * Holds the two requests of a revision session: one gets the questions, the other sends the
 * session.
 */
import type { RevisionQuestion } from '@/model/records/questions';
import { FETCH_REVISION_QUESTIONS, SEND_REVISION_SESSION } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get, post } from '@/store/request/urlBuilder';
import type { Revision } from '@/store/state/activity';

/** The questions that the service chose for revising. */
export const fetchRevisionQuestions = (): RequestThunk<readonly RevisionQuestion[]> =>
  requestAction(
    get(({ segment }) => [segment, 'revision', 'questions']),
    FETCH_REVISION_QUESTIONS,
  );

export const sendRevisionSession = (revision: Revision): RequestThunk<unknown> => {
  // The cid is left out of what is sent, but the whole revision still goes along with the action
  // below, cid included.
  const { cid: _local, ...body } = revision;
  return requestAction(
    post(() => ['user', 'revision'], { body }),
    SEND_REVISION_SESSION,
    revision,
  );
};
