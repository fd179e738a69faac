/*
 * Puts a round button on an iterative quiz that opens the list of earlier attempts, and a pill
 * beside it while one of them is being looked at. The history hook supplies the attempts, the list
 * items and the one under review. Choosing from the list and stepping in the pill both end in the
 * same navigation, which keeps chapter and question and changes only whose record is shown.
 */
import type { LessonParams } from '@/common/navigation/lesson/lessonParams';
import { goToReviewLessonQuiz } from '@/common/navigation/lesson/routeActions';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_BOTTOM_BAR_HEIGHT_BIG } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { Design } from '@/core/model/records/organisation';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActionButton } from '@/design-system/buttons/ActionButton';
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { HistoryCard } from './HistoryCard';
import { HistoryVersionIndicator } from './HistoryVersionIndicator';
import { useIterativeHistoryInformation } from './useIterativeHistoryInformation';

interface IterativeQuizActionBtnProps {
  /** The attempt that is being played. */
  readonly lessonParams: LessonParams;
  readonly lessonId: Id;
  readonly chapterIndex: number;
  readonly questionIndex: number;
  readonly quizName: QuizzName;
  readonly quizz: Quizz;
  readonly design: Design;
  /**
   * Used here only for the layout: visible feedback means a taller bottom bar on small screens.
   */
  readonly isFeedbackVisible: boolean;
  /**
   * Passed to the history hook, which finds the attempt under review with it.
   */
  readonly reviewedLessonActiveId?: Id;
}

/**
 * Keeps the button clear of the bottom bar. On a large screen the height of the feedback bar plays
 * no part; on a small one it picks between two bar heights, each with its own gap.
 */
const getPlace = (isLarge: boolean, hasTallBar: boolean) => {
  if (isLarge) return { end: 20, bottom: CAPSULE_BOTTOM_BAR_HEIGHT + 16 };
  return { end: 8, bottom: hasTallBar ? CAPSULE_BOTTOM_BAR_HEIGHT_BIG + 8 : CAPSULE_BOTTOM_BAR_HEIGHT + 32 };
};

/** Opens the same question as it was answered in an earlier attempt. */
export const IterativeQuizActionBtn = ({
  lessonParams,
  lessonId,
  chapterIndex,
  questionIndex,
  quizName,
  quizz,
  design,
  isFeedbackVisible,
  reviewedLessonActiveId,
}: IterativeQuizActionBtnProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  const { iterations, historicItems, currentIndex, currentLessonActiveHistory } =
    useIterativeHistoryInformation(lessonId, quizz, reviewedLessonActiveId);

  // The spread comes first so that the current place and the reviewed record replace what the
  // played attempt's params may hold. Both the record's id and its user's id go into the route.
  const review = ({ _id, _userId }: LessonActive): void => {
    dispatch(
      goToReviewLessonQuiz({
        ...lessonParams,
        chapterIndex,
        questionIndex,
        quizzName: quizName,
        reviewedLessonActiveId: _id,
        reviewedUserId: _userId,
      }),
    );
  };
  // Shared by button and pill, so that they begin in the same corner; the button covers the end of
  // the pill.
  const place = getPlace(isLarge, isFeedbackVisible);
  return (
    <ActionButton
      usePortal={false}
      design={design}
      BtnIcon={PathIcon}
      accessibilityLabel={t('global-user:lesson.chapter.quizz.iterative.history')}
      items={historicItems}
      onItemPress={(recordId) => {
        // The list gives back only an id, while the navigation needs the record with its user. An
        // id that is no longer among the attempts does nothing.
        const chosen = iterations.find(({ _id }) => _id === recordId);
        if (chosen) review(chosen);
      }}
      ItemComponent={HistoryCard}
      containerStyle={place}
      leadingCard={
        currentLessonActiveHistory && (
          <HistoryVersionIndicator
            reviewed={currentLessonActiveHistory}
            currentIndex={currentIndex}
            iterations={iterations}
            mainColor={design.mainColor}
            onReview={review}
            placeStyle={place}
          />
        )
      }
    />
  );
};
