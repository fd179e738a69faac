/*
 * Puts the instruction, the gauge, the name of the level and the slider in one column. One index
 * from the parent drives gauge, name and slider, so they move together once the parent passes a
 * new one. Until an answer exists, the name stays blank and the slider's spoken text says that
 * there is none.
 */
import { StyleSheet, View } from 'react-native';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import type { Design } from '@/core/model/records/organisation';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { StepSlider } from '@/design-system/controls/StepSlider';
import { colors } from '@/design-system/earlier/tokens';
import { AppHeading4 } from '@/design-system/earlier/typography';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionInstruction } from '../QuestionInstruction';
import { getSpokenQuestion } from '../questionText';
import { EvaluationGauge } from './EvaluationGauge';

interface EvaluationSliderProps {
  readonly question: QuizzQuestion;
  /**
   * Counts from 0 into the choices, whereas the step in the spoken label counts from 1: step 3
   * reads the name at index 2.
   */
  readonly selectedIndex: number;
  /** The slider stands somewhere from the start: that is no answer yet. */
  readonly isChosen: boolean;
  readonly isDisabled: boolean;
  readonly design: Design;
  /**
   * Called both while the value changes and when sliding ends, so the same index can arrive twice:
   * handling it must bear repetition.
   */
  readonly onSelect: (index: number) => void;
}

export const EvaluationSlider = ({
  question,
  selectedIndex,
  isChosen,
  isDisabled,
  design,
  onSelect,
}: EvaluationSliderProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const { choices = [] } = question;
  // Five choices give a maximum of 4. Without choices it stays at 0 rather than -1, below the
  // start of the scale.
  const lastIndex = Math.max(0, choices.length - 1);
  // Before an answer the heading holds a blank, which keeps its line so that the slider doesn't
  // jump when a name appears; screen readers skip it meanwhile.
  return (
    <View style={styles.column}>
      <QuestionInstruction question={question} style={styles.instruction} />
      <EvaluationGauge large={isLarge} levels={choices.length} level={selectedIndex} isChosen={isChosen} />
      <AppHeading4 aria-hidden={!isChosen} color={colors.neutral.$100} style={styles.name}>
        {isChosen ? choices[selectedIndex]?.name : ' '}
      </AppHeading4>
      <StepSlider
        maximumValue={lastIndex}
        color={design.mainColor}
        value={selectedIndex}
        disabled={isDisabled}
        accessibilityLabel={getSpokenQuestion(question)}
        onValueChange={([index]) => onSelect(index)}
        onSlidingComplete={([index]) => onSelect(index)}
        getStepMarkAccessibilityLabel={({ step, count }) =>
          isChosen
            ? t('global-user:evaluationSliderAccessibilityLabel', {
                step,
                count,
                value: choices[step - 1]?.name,
              })
            : t('global-user:lesson.chapter.quizz.noAnswerTitle')
        }
        containerStyle={styles.slider}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH, alignItems: 'center' },
  instruction: { marginBottom: 24 },
  name: { width: 280, marginTop: 44, marginBottom: 16, textAlign: 'center' },
  slider: { maxWidth: 390 },
});
