/*
 * Draws one choice as a square picture tile with a checkbox in its corner. A mark from
 * getChoiceMark, when there is one, colours the frame and the checkbox and adds a strip of words
 * at the bottom. The tile keeps no state: selection and feedback come in as props, and a press
 * goes back out through onPress.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { CachedImage } from '@/design-system/media/CachedImage';
import { useTranslate } from '@/i18n/useTranslate';
import { selectAnswerImage } from '@/model/answers/questionAnswers';
import { BounceTouchable } from '../BounceTouchable';
import { getChoiceMark } from '../choiceMarks';
import type { QuestionChoiceProps } from './QuestionChoice';
import { QuestionChoiceCheckbox } from './QuestionChoiceCheckbox';

/** A choice in a picture. */
export const QuestionChoiceImage = ({
  choice,
  isMultiple,
  isSelected,
  isFeedbackVisible,
  isDisabled,
  onPress,
}: QuestionChoiceProps) => {
  const t = useTranslate();
  const mark = getChoiceMark({ isFeedbackVisible, isGood: choice.good, isSelected });
  // The mark's colour comes before the selection's, so a judged tile shows its result even when it
  // is selected. An untouched tile has a transparent border, not none, so selecting it does not
  // shift the picture.
  const frame = mark?.ink ?? (isSelected ? colors.neutral.$80 : 'transparent');
  const feedback = 'global-user:lesson.chapter.quizz.multiple.feedback';
  // The picture carries no text, so the choice's name is the label for screen readers. The strip's
  // words follow from whether the choice is good, not from whether it was picked: a good choice
  // that is marked reads correctAnswer even if the learner missed it.
  return (
    <BounceTouchable
      role={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-label={choice.name}
      disabled={isDisabled}
      onPress={onPress}
      containerStyle={styles.area}
      style={[styles.tile, { borderColor: frame }]}
    >
      <CachedImage url={selectAnswerImage(choice)} style={styles.picture} />
      <View style={styles.check}>
        <QuestionChoiceCheckbox
          isMultiple={isMultiple}
          isSelected={isSelected}
          color={mark?.ink ?? colors.neutral.$80}
        />
      </View>
      {mark && (
        <Text style={[styles.strip, { backgroundColor: mark.ink }]}>
          {t(`${feedback}.${choice.good ? 'correctAnswer' : 'badAnswer'}`)}
        </Text>
      )}
    </BounceTouchable>
  );
};

/**
 * At 46% two tiles and the gap between them fit in a row, and a third wraps. overflow hidden cuts
 * the picture and the strip to the rounded corners.
 */
const styles = StyleSheet.create({
  area: { width: '46%', aspectRatio: 1 },
  tile: { flex: 1, borderWidth: 4, borderRadius: 16, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  check: { position: 'absolute', top: 8, left: 8 },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: 10,
    textAlign: 'center',
    color: 'white',
    fontWeight: 'bold',
  },
});
