/*
 * Builds the public request, with the user's id in its path, that asks for reactivation.
 */
import { plainRequestAction, type RequestThunk } from '@/core/store/request/requestAction';
import { post } from '@/core/store/request/urlBuilder';

export const userAskForReactivation = (userId: string): RequestThunk<unknown> =>
  plainRequestAction(post(() => [userId, 'request-reactivation'], { isPublic: true }));
