/*
 * Moves the draft of a reply into the draft of the place once the thread it answers has left the
 * list. The hook compares each new list with the one before and dispatches the thunk for each
 * thread that is gone. Both drafts live in one map in the store, keyed by thread id or by the
 * place as JSON.
 */
import { useEffect, useRef } from 'react';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import { KEEP_COMMENT_DRAFT } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch } from '@/core/store/hooks';
import type { CommentDraft } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';
import { defaultInfoToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';

const join = (begun: CommentDraft | undefined, reply: CommentDraft): CommentDraft => ({
  text: [begun?.text, reply.text].filter(Boolean).join('\n'),
  linked: [...(begun?.linked ?? []), ...reply.linked],
});

/** The comment is gone that somebody answers: their words go to the field for new ones. */
export const rescueReply =
  (discussionId: Id, place: DiscussionPlace): Thunk =>
  (dispatch, getState) => {
    const { drafts } = getState().comment;
    const reply = drafts.get(discussionId);
    // A missing or blank reply ends here: no draft is touched and no toast appears.
    if (!reply?.text.trim()) return;
    // Property order counts in this key, so a field that shows the draft must serialise the place
    // in the same order.
    const draftKey = JSON.stringify(place);
    dispatch({ type: KEEP_COMMENT_DRAFT, draftKey, draft: join(drafts.get(draftKey), reply) });
    dispatch({ type: KEEP_COMMENT_DRAFT, draftKey: discussionId, draft: { text: '', linked: [] } });
    defaultInfoToast({ text: translate('global-user:track.loadingInacessibleTitle') });
  };

/** Does so for all comments that are answered where they stand. */
export const useRescuedReplies = (threads: readonly Thread[], place: DiscussionPlace): void => {
  const dispatch = useAppDispatch();
  const shown = useRef(threads);
  // A place built anew with the same contents gives the same string, so it does not run the effect
  // again.
  const placeKey = JSON.stringify(place);
  useEffect(() => {
    const left = new Set(threads.map(({ _id }) => _id));
    const gone = shown.current.filter(({ _id }) => !left.has(_id));
    shown.current = threads;
    for (const { _id } of gone) dispatch(rescueReply(_id, JSON.parse(placeKey)));
  }, [dispatch, threads, placeKey]);
};
