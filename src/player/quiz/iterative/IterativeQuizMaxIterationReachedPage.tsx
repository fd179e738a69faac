/*
 * Fills the quiz cover page with the words that tell a learner the limit of iterations is reached.
 * The caller decides when that is so and what the button does; no count is compared here.
 */
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { useTranslate } from '@/i18n/useTranslate';
import type { Design } from '@/model/records/organisation';
import type { Quizz } from '@/model/records/questions';
import { QuizzCoverPage } from '../QuizzCoverPage';

interface IterativeQuizMaxIterationReachedPageProps {
  readonly quizz: Quizz;
  readonly design: Design;
  readonly onClose: () => void;
}

/**
 * The limit is taken out of the quiz just to be put into the translated body: a quiz with
 * iterativeMaxRetry 3 hands 3 to that text.
 */
export const IterativeQuizMaxIterationReachedPage = ({
  quizz: { iterativeMaxRetry },
  design,
  onClose,
}: IterativeQuizMaxIterationReachedPageProps) => {
  const t = useTranslate();
  return (
    <QuizzCoverPage
      design={design}
      Icon={PathIcon}
      title={t('global-user:lesson.chapter.quizz.iterative.iterationLimitReached.title')}
      text={t('global-user:lesson.chapter.quizz.iterative.iterationLimitReached.body', { iterativeMaxRetry })}
      buttonLabel={t('global-user:continue')}
      onPress={onClose}
    />
  );
};
