/*
 * Shows the panel for the selected gap: its number, an instruction and, unless the gap is typed
 * in, a button for each word. A press hands the whole choice to onChoose and changes nothing here;
 * the pressed look follows from selectedValue on the next render. If the learner came from another
 * gap, the first button takes the focus when it mounts, which relies on the panel being mounted
 * anew for each gap, as GapFill does with its key.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewInstance } from 'react-native';
import type { Choice, Gap, QuizzQuestion } from '@/core/model/records/questions';
import { focusView } from '@/design-system/accessibility/screenReader';
import { alpha } from '@/design-system/design/colorRules';
import { colors } from '@/design-system/earlier/tokens';
import { AppHeading5 } from '@/design-system/earlier/typography';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionInstruction } from '../QuestionInstruction';
import { isTypedGap } from './gapText';

interface GapFillChoiceButtonProps {
  readonly choice: Choice;
  readonly isSelected: boolean;
  readonly mainColor?: string;
  /**
   * Read once, when the button mounts. A later change has no effect.
   */
  readonly takesFocus: boolean;
  readonly onPress: () => void;
}

const GapFillChoiceButton = ({
  choice,
  isSelected,
  mainColor,
  takesFocus,
  onPress,
}: GapFillChoiceButtonProps) => {
  const button = useRef<ViewInstance>(null);
  const takeFocus = useEffectEvent(() => {
    if (takesFocus) focusView(button.current);
  });
  // The empty list is meant: focusing again on a later render would pull the learner away from
  // another button.
  useEffect(() => takeFocus(), []);
  const { isHover, ...pointer } = useHover();
  // Hovered and selected buttons look the same. Only aria-pressed tells them apart.
  const isLit = isSelected || isHover;
  return (
    <Pressable
      ref={button}
      role="button"
      aria-pressed={isSelected}
      onPress={onPress}
      {...pointer}
      style={[styles.choice, isLit && { borderColor: mainColor, backgroundColor: alpha(mainColor, 0.08) }]}
    >
      <Text style={styles.choiceText}>{choice.label}</Text>
    </Pressable>
  );
};

interface GapFillWordChooserProps {
  /**
   * Needed for the instruction only. The words come from the gap, whose choices may be shuffled.
   */
  readonly question: QuizzQuestion;
  readonly gap: Gap;
  /** From 1, in the order of the text. */
  readonly position: number;
  /**
   * Undefined while the gap is empty. It is compared strictly with the value of each choice, so 2
   * and "2" are different answers.
   */
  readonly selectedValue?: string | number;
  readonly mainColor?: string;
  /** The learner comes from another gap, whose words are gone: the keyboard and the screen reader go on here. */
  readonly takesFocus: boolean;
  readonly onChoose: (choice: Choice) => void;
}

/** The words that may stand in the selected gap. */
export const GapFillWordChooser = ({
  question,
  gap,
  position,
  selectedValue,
  mainColor,
  takesFocus,
  onChoose,
}: GapFillWordChooserProps) => {
  const t = useTranslate();
  const texts = 'global-user:lesson.chapter.quizz.gapfill';
  // A typed gap gets the explanation for free text and no buttons, since its answer is entered in
  // the text itself. Of the buttons only the one at index 0 may take the focus; otherwise each
  // would take it from the one before.
  return (
    <View style={[styles.panel, { borderColor: mainColor }]}>
      <AppHeading5>{`${t(`${texts}.word`)} ${position}`}</AppHeading5>
      <QuestionInstruction
        question={question}
        text={isTypedGap(gap) ? t(`${texts}.freeTextExplanation`) : undefined}
      />
      {!isTypedGap(gap) && (
        <View style={styles.choices}>
          {gap.choices?.map((choice, index) => (
            <GapFillChoiceButton
              key={choice.value}
              choice={choice}
              isSelected={choice.value === selectedValue}
              mainColor={mainColor}
              takesFocus={takesFocus && index === 0}
              onPress={() => onChoose(choice)}
            />
          ))}
        </View>
      )}
    </View>
  );
};

/**
 * The neutral border of a choice is its resting state, which the main colour replaces while the
 * button is lit.
 */
const styles = StyleSheet.create({
  panel: {
    width: '100%',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  choice: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: colors.neutral.$10,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  choiceText: { ...Look.type.title, color: colors.neutral.$100 },
});
