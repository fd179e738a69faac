/*
 * Shows the question of a tip, with its problem if it has one, and opens the dialog that writes
 * it. Text being written is held here as a draft and reaches the tip when the dialog reports a
 * change. The dialog is given the draft first, then the saved question, then an empty object.
 */
import { useState } from 'react';
import { editNotion } from '@/core/learner-api/tips-writing/editTipActions';
import type { DraftQuestion, QuizzQuestion } from '@/core/model/records/questions';
import { getTipQuestion } from '@/core/model/tip/getters';
import { useAppDispatch } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { PlusCircleIcon } from '@/design-system/icons/general/PlusCircleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { AddInput } from '../content/AddInput';
import { AddQuestionModal } from './AddQuestionModal';
import { getQuestionProblem } from './tipQuestion';

/** A tip may ask its readers one question. */
export const AddQuestion = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  /** What was written and not saved: a press beside the dialog must not cost it. */
  const [draft, setDraft] = useState<DraftQuestion>();
  // The cast admits a question with parts still missing, which is why it is checked for a problem
  // next.
  const question = getTipQuestion(tip) as DraftQuestion | null;
  const problem = question && getQuestionProblem(question);

  // Drops the draft as well, so the next opening starts from the saved question. Closing beside
  // the dialog merely sets isOpen to false and keeps the draft.
  const leave = (): void => {
    setDraft(undefined);
    setIsOpen(false);
  };
  const change = (changed: DraftQuestion | null): void => {
    // Without a type nothing was written.
    const questions = changed?.type ? [changed as QuizzQuestion] : [];
    // The list is replaced as a whole: saving leaves one question in it, while null leaves none.
    // The other fields of quizz are carried over.
    dispatch(editNotion(tip.cid, { quizz: { ...tip.notion?.quizz, questions } }));
    leave();
  };
  return (
    <>
      <AddInput
        title={t('global-user:createQuestion.title')}
        Icon={question ? PencilSimpleIcon : PlusCircleIcon}
        onPress={() => setIsOpen(true)}
        error={problem ? t(problem) : undefined}
      >
        {question?.title || t('global-user:tipsEdit.noQuestion')}
      </AddInput>
      {isOpen && (
        <AddQuestionModal
          question={question}
          draft={draft ?? question ?? {}}
          onDraftChange={setDraft}
          onChange={change}
          onLeave={leave}
          onCloseBeside={() => setIsOpen(false)}
        />
      )}
    </>
  );
};
