/*
 * Fills the shared quiz cover page with a flag, a title and a text saying that the evaluation is
 * already completed. The single button calls onClosePress, so where the learner goes next is up to
 * the parent.
 */
import type { Design } from '@/core/model/records/organisation';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { QuizzCoverPage } from '../QuizzCoverPage';

interface EvaluationCompletedPageProps {
  readonly design: Design;
  readonly onClosePress: () => void;
}

/** A test is taken once. */
export const EvaluationCompletedPage = ({ design, onClosePress }: EvaluationCompletedPageProps) => {
  const t = useTranslate();
  return (
    <QuizzCoverPage
      design={design}
      Icon={FlagCheckeredIcon}
      title={t('global-user:lesson.chapter.evaluation.alreadyCompleted.title')}
      text={t('global-user:lesson.chapter.evaluation.alreadyCompleted.description')}
      buttonLabel={t('global-user:close')}
      onPress={onClosePress}
    />
  );
};
