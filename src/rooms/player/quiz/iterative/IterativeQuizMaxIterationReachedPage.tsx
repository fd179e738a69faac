/*
 * Tells the learner that the allowed number of attempts is used up, on the common quiz cover page.
 * It does not check the limit itself; whoever renders it has made that decision.
 */
import type { Design } from '@/core/model/records/organisation';
import type { Quizz } from '@/core/model/records/questions';
import { PathIcon } from '@/design-system/icons/general/PathIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { QuizzCoverPage } from '../QuizzCoverPage';

interface IterativeQuizMaxIterationReachedPageProps {
  readonly quizz: Quizz;
  readonly design: Design;
  /**
   * Called by the page's one button, which is labelled as continuing.
   */
  readonly onClose: () => void;
}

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
