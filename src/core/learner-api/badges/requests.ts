/*
 * Builds the requests for the badge rules and for badges that were read. Reading takes two steps:
 * a plain action notes it without any request, and a thunk of its own tells the service later.
 */
import type { Id } from '@/core/model/records/common';
import type { BadgeRule } from '@/core/model/records/organisation';
import {
  FETCH_BADGE_RULES,
  MARK_BADGE_AS_READ,
  SEND_MARK_BADGE_AS_READ,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';
import type { AppAction } from '@/core/store/types';

export const fetchBadgesRules = (): RequestThunk<readonly BadgeRule[]> =>
  requestAction(
    get(({ segment }) => [segment, 'badges-rules', '200', '1']),
    FETCH_BADGE_RULES,
  );

/** The synchronisation loop tells the service. */
export const markBadgeAsRead = (badgeId: Id): AppAction => ({ type: MARK_BADGE_AS_READ, badgeId });

/**
 * The id travels in the path, as the POST has no body, and goes along with the request action too.
 */
export const sendMarkBadgeAsRead = (badgeId: Id): RequestThunk<{ readonly _id: Id }> =>
  requestAction(
    post(({ segment }) => [segment, 'badges', badgeId, 'read']),
    SEND_MARK_BADGE_AS_READ,
    { badgeId },
  );
