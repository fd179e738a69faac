/*
 * Lets the learner sort the choices and, once feedback is visible, switch between the right order
 * and their own. The order lives in local state, set up once on mount; each move updates it and
 * sends the whole list of results to the parent. Before feedback the learner's items are drawn,
 * afterwards the tab decides which list fills the same sortable list. Locking, marks and the
 * explanation all follow from the props, so the parent drives the change from answering to
 * feedback.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  CAPSULE_SIMPLE_QUESTION_WIDTH,
  FEEDBACK_SCROLL_BOTTOM_DELAY,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { getWindowDimensions, isLargeScreen } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { buildAnswerResult, getQuestionOrderChoices } from '@/core/model/answers/questionAnswers';
import type { Choice, QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { ACTION_KEYS, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { useTranslate } from '@/i18n/useTranslate';
import { getChoiceMark } from '../choiceMarks';
import { InstructionAnswerAnimation } from '../InstructionAnswerAnimation';
import { QuestionFeedback } from '../QuestionFeedback';
import { QuestionInstruction } from '../QuestionInstruction';
import { QuestionTitle } from '../QuestionTitle';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { useScrollToEnd } from '../useScrollToEnd';
import { DragSortList } from './DragSortList';
import { QuestionOrderSortItem } from './QuestionOrderSortItem';
import { reorderItems } from './reorderItems';
import { StepButtons } from './StepButtons';

type Tab = 'correction' | 'my-answers';

/**
 * The position in the list is the answer: results are built in the order of the items, so mapping
 * a sorted list is enough to report it.
 */
const toResults = (question: QuizzQuestion, items: readonly Choice[]) =>
  items.map(({ value }) => buildAnswerResult({ question, value }));

/** Items that the learner brings into the right order. */
export const QuestionOrderWrapper = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, quizz, answerResults, onAnswerResultsChange, randomSeed } = props;
  const { questionIsAnswered, isFeedbackVisible = false, isEvaluation = false, isLive = false } = props;
  const isLarge = useAppSelector(isLargeScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const window = useAppSelector(getWindowDimensions);
  // The initializer runs on the first render only, so later changes to the results or the seed
  // don't shuffle rows under the learner. No seed is passed in a preview or for a question that
  // was answered before.
  const [items, setItems] = useState(() =>
    getQuestionOrderChoices(
      question,
      answerResults,
      isPreview || questionIsAnswered ? undefined : randomSeed,
    ),
  );
  const [tab, setTab] = useState<Tab>('correction');
  // Once true it stays true, even if the feedback is hidden again, so the tabs don't vanish.
  // Setting it while rendering makes React render again at once, before anything is drawn with the
  // old value.
  const [wasJudged, setWasJudged] = useState(isFeedbackVisible);
  if (isFeedbackVisible && !wasJudged) setWasJudged(true);

  // As an effect event it reads the current props without being a dependency. Results that exist
  // already are left alone, and an empty list reports nothing.
  const offerStartingOrder = useEffectEvent(() => {
    // The order may be right as it stands: it can be confirmed at once.
    if (!answerResults.length && items.length) onAnswerResultsChange(toResults(question, items));
  });
  // Runs after mounting only: with dependencies it could report the starting order again later.
  useEffect(() => offerStartingOrder(), []);
  useKeyPress(ACTION_KEYS.INTERACT, () => setTab('correction'), { isEnabled: isFeedbackVisible });

  const hasExplanation = isFeedbackVisible && Boolean(question.explanation);
  // The same ref goes to the list below, so it is this list that scrolls down to the explanation,
  // and only if there is one.
  const scrollRef = useScrollToEnd({ trigger: hasExplanation, delay: FEEDBACK_SCROLL_BOTTOM_DELAY });
  // The question's choices are stored in their right order, so they serve both as the correction
  // and as the measure for each place.
  const correctOrder = question.choices ?? [];
  // The tab starts on the correction, but that counts only with feedback: until then the learner's
  // own items are drawn.
  const isCorrectionShown = isFeedbackVisible && tab === 'correction';

  // Turns off dragging and leaves out the step buttons alike. In an evaluation an answered
  // question can still be sorted until feedback is visible.
  const isLocked = areChoicesDisabled(props);
  // The right order is shown as it is, except where there is nothing else to compare it with.
  const isJudged = isFeedbackVisible && (!isCorrectionShown || isLive || isEvaluation);
  // Judged place by place: with A, B, C as the right order, B, A, C gets a good mark for C only.
  // Every row counts as selected, since each one is part of the answer.
  const getMark = (item: Choice, index: number) =>
    getChoiceMark({
      isFeedbackVisible: isJudged,
      isGood: correctOrder[index]?.value === item.value,
      isSelected: true,
    });
  // The filter drops a missing name or mark, so no stray comma is read out.
  const getLabel = (item: Choice, index: number): string => {
    const mark = getMark(item, index);
    return [item.name, mark && t(mark.spokenKey)].filter(Boolean).join(', ');
  };

  // Both indices refer to the learner's items, not the correction. That holds because the
  // correction is drawn only with feedback, which also locks the list.
  const reorder = (from: number, to: number): void => {
    const sorted = reorderItems(items, from, to);
    setItems(sorted);
    onAnswerResultsChange(toResults(question, sorted));
  };
  const tabTexts = 'global-user:lesson.chapter.quizz.order.tabs';
  const tabBar = (
    <View style={styles.tabs}>
      <PillTabs
        tabs={[
          { key: 'correction', title: t(`${tabTexts}.correction`) },
          { key: 'my-answers', title: t(`${tabTexts}.myAnswers`) },
        ]}
        activeKey={tab}
        onChange={(key) => setTab(key as Tab)}
      />
    </View>
  );

  return (
    <DragSortList
      items={isCorrectionShown ? correctOrder : items}
      keyOf={({ _id }, index) => _id || String(index)}
      labelOf={getLabel}
      isDragDisabled={isLocked}
      onReorder={reorder}
      scrollRef={scrollRef}
      renderItem={(item, index, step) => (
        <QuestionOrderSortItem
          item={item}
          index={index}
          isLarge={isLarge}
          mark={getMark(item, index)}
          steps={
            isLocked ? undefined : (
              <StepButtons
                label={item.name ?? ''}
                isFirst={index === 0}
                isLast={index === items.length - 1}
                onStep={step}
              />
            )
          }
        />
      )}
      header={
        <View style={styles.header}>
          <QuestionTitle question={question} quizz={quizz} hideQuizzType={isLive} />
          <InstructionAnswerAnimation
            trigger={wasJudged}
            instruction={<QuestionInstruction question={question} />}
            // Not before it can be seen: the keyboard would stop at it.
            answer={wasJudged && !isLive ? tabBar : null}
            style={styles.line}
          />
        </View>
      }
      footer={hasExplanation && <QuestionFeedback trigger explanation={question.explanation} />}
      contentContainerStyle={[
        styles.list,
        { paddingVertical: getInnerVerticalPaddings(window), paddingHorizontal: isLarge ? 0 : 16 },
      ]}
    />
  );
};

const styles = StyleSheet.create({
  list: {
    width: '100%',
    maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH,
    flexGrow: 1,
    alignSelf: 'center',
    justifyContent: 'center',
  },
  header: { alignItems: 'center', gap: 20, marginBottom: 12 },
  line: { minHeight: 23 },
  tabs: { width: '100%', maxWidth: 360 },
});
