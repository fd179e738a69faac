/*
 * Draws what follows a live question, both for learners and for the presenter. The question comes
 * from the session by way of findLiveQuestion, and nothing is drawn when it can't be found. A
 * question with right answers gets two tabs, one with the question itself, disabled, and one with
 * the answer counts. A neutral question has nothing to correct, so it goes straight to the counts
 * without tabs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CAPSULE_CONTENT_WIDTH } from '@/common/page/capsuleLayout';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { getDesign } from '@/core/context/design/designSelectors';
import { isQuestionNeutral } from '@/core/model/answers/questionAnswers';
import { getAnswerStatsForQuestion } from '@/core/model/session/live';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { Question } from '@/rooms/player/quiz/Question';
import type { LiveScreenProps } from '@/rooms/sessions/screen/types';
import { findLiveQuestion } from './liveContent';
import { QuestionLiveFeedback } from './QuestionLiveFeedback';

/**
 * Each key serves twice: as the tab's identity, compared with the chosen one, and as the last part
 * of its translation key.
 */
const TABS = ['correction', 'stats'] as const;
/**
 * Question wants handlers for going on and validating, but here it is disabled and the presenter
 * sets the pace.
 */
const ignore = (): void => {};

/** After a question: what was right, and what everybody answered. */
export const LiveResultsScreen = ({ lesson, session, isPresenter }: LiveScreenProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  // Hooks must stand above the early return below, or their number would change between renders.
  const [chosen, setChosen] = useState<string>('correction');
  const content = findLiveQuestion(lesson, session);
  if (!content) return null;

  const { question, quizz, quizzName } = content;
  const isNeutral = isQuestionNeutral(question);
  // Neutral wins over the tab: 'correction' may still be chosen, yet the counts are shown.
  const isCorrection = !isNeutral && chosen === 'correction';
  return (
    <View style={styles.screen}>
      {!isNeutral && (
        <View style={styles.tabs}>
          <PillTabs
            tabs={TABS.map((key) => ({ key, title: t(`global-user:live.results.${key}`) }))}
            activeKey={chosen}
            onChange={setChosen}
          />
        </View>
      )}
      {isCorrection ? (
        <Question
          isLive
          isDisabled
          question={question}
          quizz={quizz}
          quizzName={quizzName}
          lesson={lesson}
          lessonActive={lesson.lessonActive}
          design={design}
          isTimerEnabled={false}
          hideBottomBar={isPresenter}
          onNext={ignore}
          onValidate={ignore}
        />
      ) : (
        <QuestionLiveFeedback
          question={question}
          stats={getAnswerStatsForQuestion(session, question._id) ?? undefined}
          isNeutral={isNeutral}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  tabs: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', padding: 12 },
});
