/*
 * Lets the learner choose a level with a slider that has one step for each choice, under a face
 * and the name of the level. The chosen index belongs to the parent and comes back as a prop; only
 * the animated value of the face's act lives here. A change of the slider rewinds the act and
 * reports the index, which changes face and name; letting go reports it once more and plays the
 * act.
 */
import { useEffect } from 'react';
import { Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import type { Design } from '@/core/model/records/organisation';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { StepSlider } from '@/design-system/controls/StepSlider';
import { colors } from '@/design-system/earlier/tokens';
import { AppHeading4 } from '@/design-system/earlier/typography';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionInstruction } from '../QuestionInstruction';
import { getSpokenQuestion } from '../questionText';
import { FACE_COUNT, NEUTRAL_FACE, SatisfactionFace } from './SatisfactionFace';

interface SatisfactionSliderProps {
  readonly question: QuizzQuestion;
  /**
   * Also says where the slider stands while nothing is chosen; face and name ignore it until then.
   */
  readonly selectedIndex: number;
  /** The slider stands somewhere from the start: that is no answer yet. */
  readonly isChosen: boolean;
  readonly isDisabled: boolean;
  readonly design: Design;
  /**
   * Called while sliding and again on letting go, so the same index can come twice in a row.
   */
  readonly onSelect: (index: number) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Milliseconds for the act from 0 to 1. A face with six frames takes 300 from one to the next.
 */
const ACT = 1500;

/** A face that shows the level chosen. It holds still under the finger, and acts when the level is let go. */
export const SatisfactionSlider = ({
  question,
  selectedIndex,
  isChosen,
  isDisabled,
  design,
  onSelect,
  style,
}: SatisfactionSliderProps) => {
  const t = useTranslate();
  const { width } = useAppSelector(getWindowDimensions);
  const { choices = [] } = question;
  const act = useAnimationValue(0);
  // Runs from wherever the act stands, without rewinding: after a finished act there is nothing
  // left to see until the value is set back to 0. The easing is linear because the frames
  // themselves set the rhythm.
  const play = (): void =>
    timing(act, {
      toValue: 1,
      duration: ACT,
      easing: Easing.linear,
      useNativeDriver: canUseNativeDriver,
    }).start();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for the level that it opens with.
  useEffect(play, []);

  // Faces are counted from the happy end. With three choices the first level gets face 0 + 5 - 3 =
  // 2 and the last gets 4; with seven the first gets -2, which the face takes as 0. The blank in
  // place of a name keeps the line's height, so the slider doesn't jump at the first choice.
  return (
    <View style={[styles.column, style]}>
      <QuestionInstruction question={question} />
      <SatisfactionFace
        // The last level always has the happiest face.
        face={isChosen ? selectedIndex + FACE_COUNT - choices.length : NEUTRAL_FACE}
        isPale={!isChosen}
        size={Math.min(260, 0.55 * width)}
        act={act}
      />
      <AppHeading4 aria-hidden={!isChosen} color={colors.neutral.$100} style={styles.name}>
        {isChosen ? choices[selectedIndex]?.name : ' '}
      </AppHeading4>
      <StepSlider
        maximumValue={Math.max(0, choices.length - 1)}
        color={design.mainColor}
        value={selectedIndex}
        disabled={isDisabled}
        accessibilityLabel={getSpokenQuestion(question)}
        onValueChange={([index]) => {
          // Back to the pose of rest, so that the new face is still under the finger and has its
          // whole act ahead when let go.
          act.stopAnimation();
          act.setValue(0);
          onSelect(index);
        }}
        onSlidingComplete={([index]) => {
          // A level can be let go where the slider already stood, with no change of value before
          // it. Without this call such a choice would not be reported.
          onSelect(index);
          play();
        }}
        getStepMarkAccessibilityLabel={({ step, count }) =>
          isChosen
            ? t('global-user:satisfactionSliderAccessibilityLabel', {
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
  column: { width: '100%', maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH, alignItems: 'center', gap: 16 },
  name: { width: 280, textAlign: 'center' },
  slider: { maxWidth: 390 },
});
