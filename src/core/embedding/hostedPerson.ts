import type { Id } from '@/core/model/records/common';
import { HOSTED_PERSON } from '@/platform/tabStorage/keys';
import { getTabText, setTabText } from '@/platform/tabStorage/tabStorage';

// A learning system opens the page for one person, and writes what it is told into their entry. Its link says who that
// is. Without a link it is whoever signs in.

/** The link could not be read, and somebody is signed in already: it may be theirs or not. */
const UNKNOWN = '';

/** A link has said for whom the page was opened; without an identifier it has said nothing. */
export const noteHostedPerson = (userId: Id | undefined): void =>
  setTabText(HOSTED_PERSON, userId ?? UNKNOWN);

export const forgetHostedPerson = (): void => setTabText(HOSTED_PERSON, undefined);

/** Whoever comes back from a sign-on page was sent there by the app: their link says nothing of the hosting page's person. */
export const completeHostedPerson = (userId: Id | undefined): void => {
  if (!getTabText(HOSTED_PERSON)) noteHostedPerson(userId);
};

export const isHostedPerson = (userId: Id): boolean =>
  [undefined, userId].includes(getTabText(HOSTED_PERSON));
