/*
 * Decides who may create, edit, translate and review lessons, and who reaches product sheets. The
 * lesson questions take plain rights, lesson and member, so they can be asked without the state;
 * the others read the acting authorisation, or the list of authorisations, from the state.
 * Translation falls back on edition when its own scope is silent, and both use
 * `lessonOwnershipCheck` for rights limited to own lessons.
 */
import type { Id } from '@/core/model/records/common';
import type { AccessingAccount, BackOfficeState } from '../backOfficeState';
import { currentAuthorisation, isEnterprise } from './actingAccount';
import type { EditionRights } from './authorisationRecords';
import { hasLessonsReviewAccess, hasProductSheetEditionRights } from './editionChecks';
import { grant, holds, isSameId } from './grants';

export interface OwnedLesson {
  readonly _creatorId?: Id;
  readonly authors?: readonly Id[];
  readonly _creatorGroupId?: Id;
  readonly _ownerId?: Id;
}

interface LessonQuestion {
  readonly editionRights?: EditionRights | null;
  readonly lesson?: OwnedLesson | null;
  readonly memberId?: Id | null;
  readonly accessingAccount?: AccessingAccount | null;
}

/** Did the member write the lesson, and for the account that they act for now? */
export const lessonOwnershipCheck = (
  account: AccessingAccount | null | undefined,
  memberId: Id | null | undefined,
  lesson: OwnedLesson | null | undefined,
): boolean => {
  if (!lesson) return false;
  const isAuthor = isSameId(lesson._creatorId, memberId) || holds(lesson.authors, memberId);
  // Without an account authorship alone decides; somebody who isn't an author is refused here
  // whatever the account.
  if (!account || !isAuthor) return isAuthor;
  // An author must also act for the lesson's group or owner. With lesson group g1 and owner o1, an
  // author acting for account o1 passes even if that account's group is g2; one acting for account
  // o2 in g2 doesn't.
  return (
    isSameId(lesson._creatorGroupId, account.creatorGroup?._id) || isSameId(lesson._ownerId, account._id)
  );
};

/**
 * `own` is tested as an object, so `{ validation: false }` gives the right to create.
 */
const canCreate = grant<EditionRights, readonly []>(({ lessons }) => lessons?.all || lessons?.own);

export const hasLessonCreationRights = ({ editionRights }: Pick<LessonQuestion, 'editionRights'>): boolean =>
  canCreate(editionRights);

export const hasLessonEditionRights = ({
  editionRights,
  lesson,
  memberId,
  accessingAccount,
}: LessonQuestion): boolean => {
  // Rights that aren't enabled are treated as having no lesson rights, which leaves only the owner
  // comparison at the end.
  const lessons = editionRights?.enabled ? editionRights.lessons : undefined;
  if (lessons?.all) return true;
  // Without `own`, the member's id must be the lesson's `_ownerId`. This holds even when the
  // rights are absent or switched off, which is why the function doesn't go through `grant`.
  return lessons?.own
    ? lessonOwnershipCheck(accessingAccount, memberId, lesson)
    : isSameId(lesson?._ownerId, memberId);
};

export const hasLessonTranslationRights = (question: LessonQuestion): boolean => {
  const { editionRights, lesson, memberId, accessingAccount } = question;
  const translation = editionRights?.enabled ? editionRights.lessons?.translation : undefined;
  if (translation?.all) return true;
  // A narrower translation scope wins over wider editing: with `lessons.all` and
  // `translation.own`, a lesson by somebody else may be edited but not translated.
  if (translation?.own) return lessonOwnershipCheck(accessingAccount, memberId, lesson);
  return !translation?.none && hasLessonEditionRights(question);
};

export const hasLessonReviewRights = ({ editionRights }: Pick<LessonQuestion, 'editionRights'>): boolean =>
  hasLessonsReviewAccess(editionRights);

/** May anything be created at all? The stricter question of the same name is asked among the member's rights. */
export const canCreateLesson = (state: BackOfficeState): boolean => {
  const authorisation = currentAuthorisation(state);
  if (!authorisation) return isEnterprise(state.memberUserProfile);
  const { editionRights } = authorisation;
  // Only an explicit `none` refuses, so `{ enabled: true }` without any lesson rights passes here,
  // while `hasLessonCreationRights` says no to it.
  return Boolean(editionRights?.enabled && !editionRights.lessons?.none);
};

export const hasProductSheetsAccess = (state: BackOfficeState): boolean =>
  hasProductSheetEditionRights(currentAuthorisation(state)?.editionRights);

/** Do the lessons of this person need somebody's consent? */
export const lessonRequireValidation = (state: BackOfficeState, email: string | undefined): boolean =>
  Boolean(
    state.memberAuthorisations.authorisations?.some(({ user, auth }) => {
      // The flag is accepted both as a boolean and as the string `'true'`; a plain truthiness test
      // would also take the string `'false'` for yes.
      const validation = auth?.editionRights?.lessons?.own?.validation;
      // One matching authorisation is enough. Emails are compared exactly, including case, and a
      // missing email matches nobody.
      return isSameId(user?.email, email) && (validation === true || validation === 'true');
    }),
  );
