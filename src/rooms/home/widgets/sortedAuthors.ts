import type { Author } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';

interface DatedAuthor extends Author {
  /** Of the latest content. */
  readonly lastCreatorDate?: string;
}

const countContents = ({ nbLessons = 0, nbTips = 0 }: Author): number => nbLessons + nbTips;

/** Who wrote something last comes first; on the same day, who wrote more. */
export const sortedAuthors = memo((authors: readonly DatedAuthor[] | undefined): readonly DatedAuthor[] =>
  Array.isArray(authors)
    ? [...authors].sort(
        (one: DatedAuthor, other: DatedAuthor) =>
          (other.lastCreatorDate ?? '').localeCompare(one.lastCreatorDate ?? '') ||
          countContents(other) - countContents(one),
      )
    : [],
);
