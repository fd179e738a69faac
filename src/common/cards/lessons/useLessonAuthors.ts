import { getDesign } from '@/core/context/design/designSelectors';
import type { Lesson } from '@/core/model/records/lessons';
import type { Person } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';

/** Who made a lesson, where the organisation wants it said. */
export const useLessonAuthors = (lesson: Lesson): readonly Person[] => {
  const areSaid = useAppSelector((state) => Boolean(getDesign(state).displayLessonAuthor));
  return areSaid ? (lesson.authors ?? []).filter(({ alias }) => alias) : [];
};
