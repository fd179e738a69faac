/*
 * Gives a lesson to a user group or to a single learner, takes it back, and reads what has been
 * distributed. The writes share one manager path and send their ids in the body, while the read
 * uses a path under lessons. Each function hands its request and action type to requestAction, and
 * the writes add the ids for the action.
 */
import type { Id } from '@/core/model/records/common';
import {
  DISTRIBUTE_CONTENT_TO_USER,
  DISTRIBUTE_CONTENT_TO_USER_GROUP,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_DISTRIBUTED_CONTENTS,
  REMOVE_DISTRIBUTED_CONTENT_FROM_USER,
  REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP,
} from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { del, get, post } from '@/core/store/request/urlBuilder';

interface DistributedContents {
  /**
   * Each part may be absent from the answer, so readers have to allow for undefined.
   */
  readonly distributedContentIds?: readonly Id[];
  readonly distributedContentIdsByGroup?: Readonly<Record<Id, readonly Id[]>>;
  readonly distributedContentIdsByUser?: Readonly<Record<Id, readonly Id[]>>;
}

interface ToGroup {
  readonly lessonId: Id;
  readonly userGroupId: Id;
}

/** A manager reaches a learner through one of the groups. */
interface ToUser extends ToGroup {
  readonly userId: Id;
}

/**
 * Takes the end of the path first and the segment later, from the URL builder: path('lesson',
 * 'user') ends in manager, content-distribution, lesson, user.
 */
const path =
  (...rest: readonly string[]) =>
  ({ segment }: { readonly segment: string }) => [segment, 'manager', 'content-distribution', ...rest];

export const fetchDistributedContents = (): RequestThunk<DistributedContents> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', 'distributed-contents']),
    FETCH_DISTRIBUTED_CONTENTS,
  );

export const distributeContentToUserGroup = (target: ToGroup): RequestThunk<unknown> =>
  requestAction(post(path('lessons'), { body: target }), DISTRIBUTE_CONTENT_TO_USER_GROUP, target);

/**
 * The group goes to the service in the body, but the action data names only lesson and learner.
 */
export const distributeContentToUser = ({ lessonId, userGroupId, userId }: ToUser): RequestThunk<unknown> =>
  requestAction(post(path('user'), { body: { lessonId, userGroupId, userId } }), DISTRIBUTE_CONTENT_TO_USER, {
    lessonId,
    userId,
  });

/**
 * The DELETE names its target in the body, not in the path, so the body must not be dropped.
 */
export const removeDistributedContentFromUserGroup = (target: ToGroup): RequestThunk<readonly Id[]> =>
  requestAction(
    del(path('lesson', 'remove'), { body: target }),
    REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP,
    target,
  );

export const removeDistributedContentFromUser = ({
  lessonId,
  userGroupId,
  userId,
}: ToUser): RequestThunk<unknown> =>
  requestAction(
    del(path('lesson', 'user'), { body: { lessonId, userGroupId, userId } }),
    REMOVE_DISTRIBUTED_CONTENT_FROM_USER,
    { lessonId, userId },
  );
