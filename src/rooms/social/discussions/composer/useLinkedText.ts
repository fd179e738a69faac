import { type RefObject, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { findLinkSearch, insertLink, type LinkedContent, type LinkKind, MARKERS, toMarkup } from './links';
import { useDraft } from './useDraft';

/** A text that may name lessons, tips and people, and what is being looked for at its cursor. */
export const useLinkedText = (
  draftKey: string,
  field: RefObject<TextInputInstance | null>,
  canLink: (kind: LinkKind) => boolean,
) => {
  const { draft, setDraft, clearDraft } = useDraft(draftKey);
  const { text, linked } = draft;
  const [cursor, setCursor] = useState(text.length);
  /** Puts the field's own cursor where a change by a button left it; the field goes on from there. */
  const [forcedCursor, setForcedCursor] = useState<number>();
  const [contentKind, setContentKind] = useState<'lesson' | 'tips'>('lesson');
  /** Where a sign stands that means itself, as in "We are #1". A text that is taken up again begins without a search. */
  const [dismissedStart, setDismissedStart] = useState(
    () => findLinkSearch(text, text.length, linked)?.start,
  );

  const found = findLinkSearch(text, cursor, linked);
  const kind: LinkKind = found?.marker === '@' ? 'user' : contentKind;
  const search = found && found.start !== dismissedStart && canLink(kind) ? found : undefined;

  const write = (typed: string, at: number): void => {
    setDraft({ text: typed, linked });
    setCursor(at);
    if (findLinkSearch(typed, at, linked)?.start !== dismissedStart) setDismissedStart(undefined);
  };
  const goOnAt = (at: number): void => {
    setForcedCursor(at);
    field.current?.focus();
  };

  const dismissSearch = (): void => setDismissedStart(search?.start);

  /** Begins to look for contents of a kind, or stops it. */
  const toggleSearch = (wanted: LinkKind): void => {
    if (search && kind === wanted) {
      dismissSearch();
      goOnAt(cursor);
      return;
    }
    if (wanted !== 'user') setContentKind(wanted);
    const marker = MARKERS[wanted];
    const before = text.slice(0, cursor);
    const start = `${before}${before && !/\s$/.test(before) ? ' ' : ''}${marker}`;
    // Words behind a search that was given up are a sentence.
    const taken = search ?? (found && !/\s/.test(found.text) ? found : undefined);
    if (!taken) write(start + text.slice(cursor), start.length);
    else write(text.slice(0, taken.start) + marker + text.slice(taken.start + 1), cursor);
    setDismissedStart(undefined);
    goOnAt(taken ? cursor : start.length);
  };

  const selectLink = (link: LinkedContent): void => {
    if (!search) return;
    const inserted = insertLink(text, search, link);
    setDraft({ text: inserted.text, linked: [...linked.filter(({ id }) => id !== link.id), link] });
    setCursor(inserted.cursor);
    goOnAt(inserted.cursor);
  };

  return {
    text,
    kind,
    search,
    toggleSearch,
    dismissSearch,
    selectLink,
    getMarkup: () => toMarkup(text, linked),
    clear: () => {
      clearDraft();
      setCursor(0);
    },
    fieldProps: {
      value: text,
      selection: forcedCursor === undefined ? undefined : { start: forcedCursor, end: forcedCursor },
      onChangeText: (typed: string): void => {
        setForcedCursor(undefined);
        write(typed, Math.max(0, cursor + typed.length - text.length));
      },
      onSelectionChange: ({
        nativeEvent: { selection },
      }: {
        readonly nativeEvent: { readonly selection: { readonly end: number } };
      }): void => {
        setForcedCursor(undefined);
        setCursor(selection.end);
      },
    },
  };
};
