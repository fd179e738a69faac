/*
 * Loads the questions for a revision and sends a revision to the service, each time by pairing a
 * URL builder with the action type that the store listens for.
 */
import type { RevisionQuestion } from '@/core/model/records/questions';
import { FETCH_REVISION_QUESTIONS, SEND_REVISION_SESSION } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';
import type { Revision } from '@/core/store/state/activity';

/** The questions that the service chose for revising. */
export const fetchRevisionQuestions = (): RequestThunk<readonly RevisionQuestion[]> =>
  requestAction(
    get(({ segment }) => [segment, 'revision', 'questions']),
    FETCH_REVISION_QUESTIONS,
  );

export const sendRevisionSession = (revision: Revision): RequestThunk<unknown> => {
  // `cid` stays out of the body, but the action still gets the whole `revision` with its `cid`.
  const { cid: _local, ...body } = revision;
  return requestAction(
    post(() => ['user', 'revision'], { body }),
    SEND_REVISION_SESSION,
    revision,
  );
};
