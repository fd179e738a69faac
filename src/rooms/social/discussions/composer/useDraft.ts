import { useEffect, useEffectEvent, useRef, useState } from 'react';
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

/**
 * What is written in a place. It is still there when the user comes back, even after the app was closed. Two fields for the
 * same place, as at the end of a lesson and in the panel beside it, hold the same text.
 */
export const useDraft = (draftKey: string) => {
  const dispatch = useAppDispatch();
  const kept = useAppSelector(({ comment }) => comment.drafts.get(draftKey)) ?? EMPTY;
  const [draft, setDraft] = useState(kept);
  const latest = useRef(draft);
  /** What this field has kept or taken over: anything else was written in another one. */
  const known = useRef(kept);

  const keep = (next: CommentDraft): void => {
    known.current = next.text ? next : EMPTY;
    dispatch(keepDraft(draftKey, next));
  };
  const keepLatest = useEffectEvent(() => keep(latest.current));

  useEffect(() => {
    latest.current = draft;
    const timer = setTimeout(() => keepLatest(), PAUSE_IN_TYPING);
    return () => clearTimeout(timer);
  }, [draft]);

  useEffect(() => {
    if (kept === known.current) return;
    known.current = kept;
    setDraft(kept);
  }, [kept]);

  // Whoever leaves at once loses nothing either.
  useEffect(() => () => keepLatest(), []);

  const clearDraft = (): void => {
    latest.current = EMPTY;
    setDraft(EMPTY);
    // Before anything else: a message that was sent must not be found unsent.
    keep(EMPTY);
  };
  return { draft, setDraft, clearDraft };
};
