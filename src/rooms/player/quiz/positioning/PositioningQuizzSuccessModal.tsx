/*
 * Offers two ways on after the entry quiz: confirming leads into the chapter, closing hands the
 * whole position to passChapter. Closing is therefore a choice with effects and no mere dismissal.
 * The dialog is visible as long as it is rendered, so whoever renders it decides when it goes.
 */
import { goToNextContent } from '@/common/navigation/lesson/lessonNavigation';
import type { LessonParams } from '@/common/navigation/lesson/lessonParams';
import { chapterHasEndQuizz } from '@/core/model/chapter/rules';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch } from '@/core/store/hooks';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';
import { passChapter } from './passChapter';

interface PositioningQuizzSuccessModalProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive: LessonActive;
  readonly lessonParams: LessonParams;
  readonly chapterIndex: number;
  readonly mainColor?: string;
}

/** Whoever answered the whole entry quiz right may leave the chapter out. */
export const PositioningQuizzSuccessModal = ({
  mainColor,
  ...position
}: PositioningQuizzSuccessModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { lesson, lessonParams, chapterIndex } = position;
  const texts = 'global-user:lesson.intermediary';
  // The same test picks the destination in passChapter, so the text announces an end quiz just
  // when closing leads to one.
  const text = chapterHasEndQuizz(lesson.chapters?.[chapterIndex])
    ? 'successEntryQuizz'
    : 'successEntryQuizzNoEndQuizz';
  // In onConfirm chapterIndex stands behind the spread, so it wins over one that lessonParams may
  // carry.
  return (
    <AppConfirmModal
      isVisible
      mainColor={mainColor}
      title={t(`${texts}.successEntryQuizzHeading`)}
      description={t(`${texts}.${text}`)}
      confirmBtnLabel={t(`${texts}.continueNotion`)}
      closeBtnLabel={t(`${texts}.moveToNextNotion`)}
      onConfirm={() => dispatch(goToNextContent({ ...lessonParams, chapterIndex }))}
      onClose={() => dispatch(passChapter(position))}
    />
  );
};
