/*
 * Reads single switches out of an `EditionRights` record, each through `grant`, so a record that
 * isn't enabled answers no whatever its switches say. Optional chaining makes a missing section
 * count as a refusal. Some names share one function, so a change to that function reaches them
 * all. `memberRights` feeds these checks the rights of the acting authorisation.
 */
import type { EditionRights } from './authorisationRecords';
import { grant } from './grants';

// What somebody may edit.

const may = grant<EditionRights, readonly []>;

export const hasEditDesignRights = may(({ config }) => config?.design);
/** Whoever edits the design also says how users are made. */
export const hasUserCreationConfigAccess = hasEditDesignRights;
export const hasDesignEditionAccess = hasEditDesignRights;
export const hasAuthorisationEditionRights = may(({ config }) => config?.authorisations);
export const hasAuthorisationsEditionAccess = hasAuthorisationEditionRights;
export const hasCreatorGroupsEditionAccess = may(({ config }) => config?.creatorGroups);
export const hasUserFullDataRights = may(({ config }) => config?.userFullData);
export const hasITIntegrationEditionRights = may(({ config }) => config?.ITIntegration);

export const hasCategoryCreationAccess = may(({ categories }) => categories?.create);
export const hasCategoryEditionAccess = may(({ categories }) => categories?.edit);
/**
 * Either right opens the categories; the two checks above stay separate because creating doesn't
 * imply editing.
 */
export const hasCategoryAccess = may(({ categories }) => categories?.create || categories?.edit);
export const hasSkillCreationAccess = may(({ skills }) => skills?.create);
export const hasSkillEditionAccess = may(({ skills }) => skills?.edit);
export const hasSkillAccess = may(({ skills }) => skills?.create || skills?.edit);

export const hasFeaturedDateAccess = may(({ lessons }) => lessons?.featuredDate);
export const hasLessonAdminAccess = may(({ lessons }) => lessons?.all);
/**
 * Reads `own` alone, so a record with only `translation.all` answers no here and yes to the next
 * check.
 */
export const hasOwnLessonsTranslationAccess = may(({ lessons }) => lessons?.translation?.own);
export const hasAllLessonsTranslationAccess = may(({ lessons }) => lessons?.translation?.all);
export const hasLessonsReviewAccess = may(({ lessons }) => lessons?.review?.enabled);
export const hasTipsEditionRights = may(({ tips }) => tips?.all);
export const hasProductSheetEditionRights = may(({ productSheets }) => productSheets?.all);
