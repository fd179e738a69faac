import { getTimeAfter } from '@/core/model/discussion/entries';
import { isInPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import type { Discussion } from '@/core/model/records/social';
import { CREATE_NEW_DISCUSSION } from '@/core/store/actions/generalActionTypes';
import type { StoredDiscussion } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';
import { createObjectId } from '@/platform/identifiers/identifiers';

/** What a discussion is about, and how it begins. */
type NewDiscussion = Pick<
  Discussion,
  | 'title'
  | '_lessonId'
  | '_notionId'
  | 'context'
  | '_lessonSessionId'
  | '_tipsId'
  | 'timelineActionCommonId'
  | '_receiverId'
> & { readonly _userId: Id };

/** Opens a discussion on the device at once; it is sent as soon as there is a line. */
export const createDiscussion =
  (fields: NewDiscussion): Thunk =>
  (dispatch, getState) => {
    const { title: _title, _userId, ...place } = fields;
    const { discussions } = getState().comment;
    const before = [...discussions.values()].filter((other) => isInPlace(other, place, _userId));
    const discussion: StoredDiscussion = {
      ...fields,
      _id: createObjectId(),
      comments: [],
      clientCreationDate: getTimeAfter(before),
      toCreate: true,
    };
    dispatch({ type: CREATE_NEW_DISCUSSION, discussion });
  };
