/*
 * Shows the result of an answer and gives screen readers one sentence for all of it. The drawing
 * is left to SuccessOrErrorAnimation, while the spoken label is put together here from the
 * verdict, the points and the explanation.
 */
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { useTranslate } from '@/i18n/useTranslate';
import { SuccessOrErrorAnimation } from './SuccessOrErrorAnimation';

interface AnswerResultLineProps {
  readonly isCorrectAnswer: boolean;
  readonly pointsOfQuestion: number;
  /**
   * Concerns the drawing only; the spoken label goes by the number of points.
   */
  readonly hidePoints: boolean;
  readonly explanation?: string;
}

/** The result. Screen readers are brought to it, and hear the explanation at once. */
export const AnswerResultLine = ({
  isCorrectAnswer,
  pointsOfQuestion,
  hidePoints,
  explanation,
}: AnswerResultLineProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const texts = 'global-user:lesson.chapter.quizz';
  // Parts that don't apply become false or empty and are filtered out, so the join leaves no stray
  // full stops. With 0 points and no explanation, only the verdict is spoken.
  const spoken = [
    t(`${texts}.${isCorrectAnswer ? 'goodAnswerTitle' : 'badAnswerTitle'}`),
    pointsOfQuestion !== 0 && t('global-user:pointsAdded', { count: pointsOfQuestion }),
    explanation && `${t(`${texts}.accessibility.explanation`)} . ${explanation}`,
  ].filter(Boolean);
  return (
    <AccessibilityWrapper focusOnMount accessible role="group" accessibilityLabel={spoken.join('. ')}>
      <SuccessOrErrorAnimation
        isLarge={isLarge}
        isCorrectAnswer={isCorrectAnswer}
        pointsOfQuestion={pointsOfQuestion}
        disablePointsAnimation={hidePoints}
      />
    </AccessibilityWrapper>
  );
};
