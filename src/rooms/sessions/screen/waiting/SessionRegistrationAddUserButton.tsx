/*
 * Lets the presenter choose people who aren't in a session yet and registers them. open fetches
 * the possible users and shows the chooser once the request completes; filterCandidates narrows
 * them at each render; add sends one registration per chosen id and sums up the outcomes in a
 * toast. One isLoading flag serves both the fetch and the registrations.
 */
import { useState } from 'react';
import { catchError, concatMap, from, map, of, toArray } from 'rxjs';
import { SelectionModalOrSheet } from '@/common/page/choosers/SelectionModalOrSheet';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchLessonSessionPossibleUsers, registerUserToSession } from '@/core/learner-api/sessions/requests';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import type { LessonSession } from '@/core/model/records/tracks';
import { getLessonSessionRegisteredUsersIds } from '@/core/model/session/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import type { SelectId } from '@/design-system/selects/selection';
import { defaultErrorToast, defaultSuccessToast, defaultWarningToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';

/** People who can still be added: neither registered nor presenting, and found by the search. */
export const filterCandidates = (
  candidates: readonly Person[],
  session: LessonSession,
  search: string,
): readonly { readonly id: Id; readonly label: string }[] => {
  // Gathers the ids to leave out from three places; the Set absorbs those that occur in more than
  // one. The type allows undefined because a registration may lack a _userId.
  const inside = new Set<Id | undefined>([
    ...getLessonSessionRegisteredUsersIds(session),
    ...(session.registrations ?? []).map(({ _userId }) => _userId),
    ...(session.presenters ?? []),
  ]);
  // A search of " AN " becomes "an", which keeps the alias Orange and drops Lemon. A blank search
  // keeps everyone who isn't inside already.
  const text = search.trim().toLowerCase();
  return candidates
    .map(({ _userId, _id, alias }) => ({ id: _userId ?? _id, label: alias ?? '' }))
    .filter(({ id, label }) => !inside.has(id) && label.toLowerCase().includes(text));
};

/** The presenter registers learners who can't do it themselves. */
export const SessionRegistrationAddUserButton = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const [isLoading, setIsLoading] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [candidates, setCandidates] = useState<readonly Person[]>([]);
  const [search, setSearch] = useState('');
  const [selectedIds, setSelectedIds] = useState<ReadonlySet<SelectId>>(new Set());
  const sessionId = session._id;

  const open = (): void => {
    setIsLoading(true);
    dispatch(fetchLessonSessionPossibleUsers({ sessionId })).subscribe({
      next: ({ body }) => {
        if (body) setCandidates(body);
      },
      error: (failure) => {
        setIsLoading(false);
        showRequestFailure(failure);
      },
      // Opening waits for completion, so the candidates are in place before the chooser appears.
      // After an error this doesn't run, which is why the error handler clears the flag too.
      complete: () => {
        setIsLoading(false);
        setIsOpen(true);
      },
    });
  };
  // Serves both cancelling and confirming, so the next opening starts without an old search or
  // choice.
  const close = (): void => {
    setIsOpen(false);
    setSearch('');
    setSelectedIds(new Set());
  };
  const add = (): void => {
    // Resets the state, but selectedIds in this call is still the Set from its own render, so the
    // choice survives for the code below.
    close();
    // Without this check an empty choice would give an empty list of outcomes, which contains no
    // false and would be reported as a success.
    if (!selectedIds.size) return;
    setIsLoading(true);
    // One after another: each answer is the whole session, and the last one must hold everybody.
    from(selectedIds)
      .pipe(
        concatMap((userId) =>
          dispatch(registerUserToSession({ userId: String(userId), sessionId })).pipe(
            map(() => true),
            catchError(() => of(false)),
          ),
        ),
        toArray(),
      )
      .subscribe((outcomes) => {
        // Runs once, after the last registration, because toArray holds the outcomes back. A
        // failed registration has become false by then, so it doesn't stop the ones after it.
        setIsLoading(false);
        // Two successes give the success toast, two failures the error toast, and one of each the
        // warning.
        if (!outcomes.includes(false)) defaultSuccessToast();
        else if (!outcomes.includes(true)) defaultErrorToast();
        else defaultWarningToast({ text: t('global-user:session.registrations.error.addingUserSomeError') });
      });
  };
  // Searching only narrows the items shown and leaves selectedIds alone, so people chosen earlier
  // are still added when the current search hides them.
  return (
    <>
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={mainColor}
        LeadingIcon={PlusIcon}
        label={t('global-user:session.registrations.button.add')}
        isLoading={isLoading}
        onPress={open}
      />
      <SelectionModalOrSheet
        isVisible={isOpen}
        useBottomSheet={!isLarge}
        type="multi-select"
        size="medium"
        mainColor={mainColor}
        placeholder={t('global-user:session.registrations.placeholder')}
        items={filterCandidates(candidates, session, search)}
        selectedIds={selectedIds}
        searchValue={search}
        onSearch={setSearch}
        onSearchClear={() => setSearch('')}
        onItemPress={({ id }) => {
          // A copy is needed because React compares state by reference and wouldn't render again
          // for the same Set.
          const next = new Set(selectedIds);
          // delete returns true when the id was in the Set, so pressing a chosen person removes
          // them and pressing another adds them.
          if (!next.delete(id)) next.add(id);
          setSelectedIds(next);
        }}
        onClose={close}
        onConfirm={add}
      />
    </>
  );
};
