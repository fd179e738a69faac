/*
 * Builds the thunk that posts to a user's request-reactivation path, marked as a public request.
 */
import { plainRequestAction, type RequestThunk } from '@/store/request/requestAction';
import { post } from '@/store/request/urlBuilder';

export const userAskForReactivation = (userId: string): RequestThunk<unknown> =>
  plainRequestAction(post(() => [userId, 'request-reactivation'], { isPublic: true }));
