/*
 * Adds, replaces, moves and removes the chapters of a lesson and sets the fields that belong to a
 * chapter as a whole. The operations give `editOperation` a function that builds a new lesson and
 * leaves the given one alone. Those that change a single chapter go through `changeChapter`, which
 * returns the lesson as it is when the index has no chapter and carries a changed id over into the
 * ids required for success.
 */
import { isCurrentChapterToValidate } from '@/core/model/chapter/progress';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import { createEmptyChapter, forkNotion as forkChapter } from '../factories/lessons';
import type { AuthoredChapter, AuthoredLesson } from '../records';
import { changeChapter, changePage } from './changes';
import { editOperation } from './lessonChanges';
import { addToList, removeFromList, reorderList } from './lists';

// The chapters of a lesson and what belongs to each as a whole.

export const addNotion = editOperation((lesson: AuthoredLesson, templateNotionId?: Id | null) => ({
  ...lesson,
  chapters: [...(lesson.chapters ?? []), createEmptyChapter(templateNotionId)],
}));

export const insertNotionAtIndex = editOperation(
  (lesson: AuthoredLesson, index: number, chapter: AuthoredChapter) => ({
    ...lesson,
    chapters: addToList(lesson.chapters, index, chapter),
  }),
);

/** The content of a tip becomes the chapter. */
export const importNotionTips = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, { notion }: { readonly notion?: AuthoredChapter }) =>
    changeChapter(lesson, notionIndex, () =>
      forkChapter({
        ...notion,
        contentPages: [],
        ...(notion?.quizz && { quizz: { ...notion.quizz, type: 'question-list' } }),
      }),
    ),
);

/**
 * The fork replaces the whole chapter, not just its content; `changeChapter` then puts the new id
 * in place of the old one among the required ids.
 */
export const forkNotion = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, chapter: AuthoredChapter) =>
    changeChapter(lesson, notionIndex, () => forkChapter(chapter)),
);

export const moveNotion = editOperation(
  (lesson: AuthoredLesson, chapter: AuthoredChapter, target: AuthoredChapter) => {
    const chapters = lesson.chapters ?? [];
    const indexOf = ({ _id }: AuthoredChapter): number => chapters.findIndex((one) => one._id === _id);
    // Chapters are found by id, so the caller's objects may be older copies. In [root, other,
    // last], moving last onto root gives from 2 and to 0, hence [last, root, other].
    const [from, to] = [indexOf(chapter), indexOf(target)];
    // If either chapter has gone meanwhile, the order stays.
    return from < 0 || to < 0 ? lesson : { ...lesson, chapters: reorderList(chapters, from, to) };
  },
);

export const removeNotion = editOperation((lesson: AuthoredLesson, notionIndex: number) => {
  // Read before the removal, since afterwards this index belongs to the next chapter.
  const _id = lesson.chapters?.[notionIndex]?._id ?? '';
  const left = { ...lesson, chapters: removeFromList(lesson.chapters ?? [], notionIndex) };
  // Asked of the lesson as it was. A required chapter must also leave the list, or nobody could
  // complete it: removing 'root' turns ['root', 'last'] into ['last'].
  if (!isCurrentChapterToValidate(lesson as Lesson, _id)) return left;
  const _chapterIds = lesson.validationParams?._chapterIds?.filter((id) => id !== _id);
  return { ...left, validationParams: { ...lesson.validationParams, _chapterIds } };
});

/**
 * The name belongs to a page, hence the page index; the title of the chapter as a whole is
 * `mainTitle`.
 */
export const updateNotionName = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: number | undefined, name: string) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({ ...page, name })),
);

/**
 * `Field` binds the value's type to the field's name, so an operation made for one field does not
 * accept the value of another type.
 */
const chapterField = <Field extends keyof AuthoredChapter>(field: Field) =>
  editOperation((lesson: AuthoredLesson, notionIndex: number, value: AuthoredChapter[Field]) =>
    changeChapter(lesson, notionIndex, (chapter) => ({ ...chapter, [field]: value })),
  );

export const updateNotionTemplate = chapterField('templateNotionId');
export const updateNotionMainTitle = chapterField('mainTitle');
export const updateNotionMainDescription = chapterField('description');
export const updateNotionMainImage = chapterField('iconsPreview');
export const updateNotionDuration = chapterField('overrideDuration');
export const updateExtraPointsForNotion = chapterField('points');

export const updateNotionValidationThreshold = editOperation(
  (lesson: AuthoredLesson, chapterId: Id, validationThreshold: number): AuthoredLesson | undefined => {
    // Takes an id where its neighbours take an index. An unknown id, or a lesson without chapters,
    // ends in undefined rather than the unchanged lesson, and nothing is stored.
    const notionIndex = lesson.chapters?.findIndex(({ _id }) => _id === chapterId) ?? -1;
    return notionIndex < 0
      ? undefined
      : changeChapter(lesson, notionIndex, (chapter) => ({ ...chapter, validationThreshold }));
  },
);
