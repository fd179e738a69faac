/*
 * Shows the cover page before a test, telling how many questions it has and, where there is a
 * limit, how long it may take. The limit and the questions come from the quiz rules, and the
 * button only reports to the caller through `onStartPress`.
 */
import { getEvaluationQuizzMaxDelay, selectedQuestions } from '@/core/model/quiz/rules';
import type { Design } from '@/core/model/records/organisation';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { humanize } from '@/i18n/durations';
import { useTranslate } from '@/i18n/useTranslate';
import { QuizzCoverPage } from '../QuizzCoverPage';

interface EvaluationStartPageProps {
  readonly lessonActive?: LessonActive | null;
  readonly quizz: Quizz;
  readonly design: Design;
  readonly onStartPress: () => void;
}

/** The clock of a test starts when the learner says so. */
export const EvaluationStartPage = ({
  lessonActive,
  quizz,
  design,
  onStartPress,
}: EvaluationStartPageProps) => {
  const t = useTranslate();
  // Without a limit, or with one of 0, the text that mentions no time is used.
  const maxDelay = getEvaluationQuizzMaxDelay(quizz);
  // Counts the questions selected for this attempt rather than all those the quiz holds.
  const nbQuestion = selectedQuestions(quizz, lessonActive).length;
  return (
    <QuizzCoverPage
      design={design}
      Icon={FlagCheckeredIcon}
      title={t('global-user:lesson.chapter.evaluation.start.title')}
      text={
        maxDelay
          ? t('global-user:lesson.chapter.evaluation.start.description', {
              maxDelay: humanize(maxDelay),
              nbQuestion,
            })
          : t('global-user:lesson.chapter.evaluation.start.descriptionNoDelay', { nbQuestion })
      }
      buttonLabel={t('global-user:lesson.chapter.evaluation.start.confirmButton')}
      onPress={onStartPress}
    />
  );
};
