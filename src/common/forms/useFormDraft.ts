import { useEffect, useRef } from 'react';
import { KEEP_FORM_DRAFT } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import type { FormValues } from './fieldRules';

const PAUSE_IN_TYPING = 400;

/** Without values, what was kept is forgotten: it was sent, or given up. */
export const keepFormDraft =
  (draftKey: string, values?: FormValues): Thunk =>
  (dispatch, getState) => {
    // What a form still had to keep at a sign-out is not the next user's.
    if (getState().userProfile.token) dispatch({ type: KEEP_FORM_DRAFT, draftKey, values });
  };

/** What is typed under a key is still there when the user comes back, even after the app was closed. */
export const useFormDraft = (draftKey: string | undefined) => {
  const dispatch = useAppDispatch();
  const draft = useAppSelector(({ userActivity }) =>
    draftKey ? userActivity.formDrafts.get(draftKey) : undefined,
  );
  const write = useRef<() => void>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const flush = (): void => {
    clearTimeout(timer.current);
    write.current?.();
    write.current = undefined;
  };
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      write.current?.();
    },
    [],
  );

  const keepDraft = (values: FormValues): void => {
    if (!draftKey) return;
    write.current = () => dispatch(keepFormDraft(draftKey, values));
    clearTimeout(timer.current);
    timer.current = setTimeout(flush, PAUSE_IN_TYPING);
  };

  return { draft, keepDraft, flush };
};
