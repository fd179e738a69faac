/*
 * Fills the quiz cover page with the words that tell a learner the test was already completed. It
 * holds no state and checks nothing itself, so the caller decides when it is shown.
 */
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { useTranslate } from '@/i18n/useTranslate';
import type { Design } from '@/model/records/organisation';
import { QuizzCoverPage } from '../QuizzCoverPage';

interface EvaluationCompletedPageProps {
  readonly design: Design;
  /**
   * Runs when the one button is pressed; the page does not navigate by itself.
   */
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
