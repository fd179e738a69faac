/*
 * Shows the question of a tip, or that it has none, and opens a modal to write, change or remove
 * it. The modal reports its result to one handler, which puts the question into the tip's quizz
 * and closes the modal. The problem shown in the row is worked out anew from the stored question
 * at each drawing.
 */
import { useState } from 'react';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { PlusCircleIcon } from '@/design-system/icons/general/PlusCircleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import type { DraftQuestion, QuizzQuestion } from '@/model/records/questions';
import { getTipQuestion } from '@/model/tip/getters';
import { useAppDispatch } from '@/store/hooks';
import type { EditableTip } from '@/store/state/tips';
import { AddInput } from '../content/AddInput';
import { editNotion } from '../editTipActions';
import { AddQuestionModal } from './AddQuestionModal';
import { getQuestionProblem } from './tipQuestion';

/** A tip may ask its readers one question. */
export const AddQuestion = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const question = getTipQuestion(tip) as DraftQuestion | null;
  // Without a question there is nothing to check, so null yields no error.
  const problem = question && getQuestionProblem(question);

  const change = (changed: DraftQuestion | null): void => {
    // Without a type nothing was written.
    const questions = changed?.type ? [changed as QuizzQuestion] : [];
    // The list is replaced and never added to, which keeps it at one question at most; null
    // empties it. The spread keeps the other fields of the quizz.
    dispatch(editNotion(tip.cid, { quizz: { ...tip.notion?.quizz, questions } }));
    setIsOpen(false);
  };
  return (
    <>
      <AddInput
        title={t('global-user:createQuestion.title')}
        Icon={question ? PencilSimpleIcon : PlusCircleIcon}
        onPress={() => setIsOpen(true)}
        error={problem ? t(`global-user:${problem}`) : undefined}
      >
        {question?.title || t('global-user:tipsEdit.noQuestion')}
      </AddInput>
      {isOpen && <AddQuestionModal question={question} onChange={change} onClose={() => setIsOpen(false)} />}
    </>
  );
};
