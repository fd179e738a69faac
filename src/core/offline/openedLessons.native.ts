import type { Id } from '@/core/model/records/common';

/** What was opened since the start: the files of a lesson may be named only after it. */
export const openedLessons = new Set<Id>();
