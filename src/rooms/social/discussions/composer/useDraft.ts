import { useEffect, useRef, useState } from 'react';
import { KEEP_COMMENT_DRAFT } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { CommentDraft } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';

const EMPTY: CommentDraft = { text: '', linked: [] };
const PAUSE_IN_TYPING = 400;

const keepDraft =
  (draftKey: string, draft: CommentDraft): Thunk =>
  (dispatch, getState) => {
    if (draft !== (getState().comment.drafts.get(draftKey) ?? EMPTY))
      dispatch({ type: KEEP_COMMENT_DRAFT, draftKey, draft });
  };

/** What is written in a place. It is still there when the user comes back, even after the app was closed. */
export const useDraft = (draftKey: string) => {
  const dispatch = useAppDispatch();
  const kept = useAppSelector(({ comment }) => comment.drafts.get(draftKey));
  const [draft, setDraft] = useState(kept ?? EMPTY);
  const latest = useRef(draft);

  useEffect(() => {
    latest.current = draft;
    const timer = setTimeout(() => dispatch(keepDraft(draftKey, draft)), PAUSE_IN_TYPING);
    return () => clearTimeout(timer);
  }, [dispatch, draftKey, draft]);

  // Whoever leaves at once loses nothing either.
  useEffect(
    () => () => {
      dispatch(keepDraft(draftKey, latest.current));
    },
    [dispatch, draftKey],
  );

  const clearDraft = (): void => {
    latest.current = EMPTY;
    setDraft(EMPTY);
    // Before anything else: a message that was sent must not be found unsent.
    dispatch(keepDraft(draftKey, EMPTY));
  };
  return { draft, setDraft, clearDraft };
};
