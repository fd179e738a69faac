import { useEffect, useState } from 'react';
import { type Changes, findChanges, hasChanges, takeVersion } from '@/core/model/uniting/changes';
import { KEEP_FORM_DRAFT } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import type { FormValues } from './fieldRules';

const PAUSE_IN_TYPING = 400;

/** What was typed a moment ago and is not kept yet, by the form's key. */
const unkept = new Map<
  string,
  { readonly timer: ReturnType<typeof setTimeout>; readonly keep: () => void }
>();

const flush = (draftKey: string): void => {
  const latest = unkept.get(draftKey);
  clearTimeout(latest?.timer);
  unkept.delete(draftKey);
  latest?.keep();
};

/** Without values, what was kept is forgotten: it was sent, or given up. */
export const keepFormDraft =
  (draftKey: string, values?: FormValues): Thunk =>
  (dispatch, getState) => {
    clearTimeout(unkept.get(draftKey)?.timer);
    unkept.delete(draftKey);
    // What a form still had to keep at a sign-out is not the next user's.
    if (getState().userProfile.token) dispatch({ type: KEEP_FORM_DRAFT, draftKey, values });
  };

/** Earlier versions kept all values, and not from where they came: what differs from the record was changed. */
const toChanges = (kept: FormValues = {}, record: FormValues): Changes => {
  if ('mine' in kept && 'base' in kept) return kept as unknown as Changes;
  return findChanges(Object.fromEntries(Object.keys(kept).map((name) => [name, record[name]])), kept);
};

/** What a form starts with, where something was kept of it. */
export const takeFormDraft = <Values extends FormValues>(
  kept: FormValues | undefined,
  record: Values,
  isNew = false,
): Values => takeVersion(isNew ? 'mine' : 'theirs', record, toChanges(kept, record));

interface DraftOptions<Values> {
  readonly draftKey?: string;
  /** What the form changes, or where it starts. */
  readonly record: Values;
  /** There is no record yet that somebody else could have changed. */
  readonly isNew?: boolean;
}

/**
 * What is typed under a key is still there when the user comes back, even after the app was closed: only what they
 * changed, and only where the record still says what they changed it from.
 */
export const useFormDraft = <Values extends FormValues>({
  draftKey,
  record,
  isNew,
}: DraftOptions<Values>) => {
  const dispatch = useAppDispatch();
  const kept = useAppSelector(({ userActivity }) =>
    draftKey ? userActivity.formDrafts.get(draftKey) : undefined,
  );
  const [firstValues] = useState(() => takeFormDraft(kept, record, isNew));
  useEffect(() => (draftKey ? () => flush(draftKey) : undefined), [draftKey]);

  /** `base` is the record that they change, where it is newer than the form's own. */
  const keepDraft = (values: Values, base = record): void => {
    if (!draftKey) return;
    const keep = (): void => {
      const changes = findChanges(base, values);
      dispatch(keepFormDraft(draftKey, hasChanges(changes) ? { ...changes } : undefined));
    };
    clearTimeout(unkept.get(draftKey)?.timer);
    unkept.set(draftKey, { timer: setTimeout(() => flush(draftKey), PAUSE_IN_TYPING), keep });
  };

  return { firstValues, keepDraft, flush: () => draftKey && flush(draftKey) };
};
