/*
 * Draws one written choice as a key that can be pressed, with a checkbox or ring, its text and,
 * after judging, a sign for right or wrong. It keeps no selection of its own: the parent passes
 * that in and hears of presses. The mark worked out from feedback, correctness and selection
 * decides the colours, the sign and the spoken label.
 */
import { StyleSheet, Text } from 'react-native';
import type { Choice } from '@/core/model/records/questions';
import { alpha } from '@/design-system/design/colorRules';
import { colors } from '@/design-system/earlier/tokens';
import { useHover } from '@/design-system/hooks/useHover';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BounceTouchable } from '../BounceTouchable';
import { getChoiceMark } from '../choiceMarks';
import { QuestionChoiceCheckbox } from './QuestionChoiceCheckbox';

/**
 * Shared with the choice in a picture, so that a list can draw either. The written one makes no
 * use of position, the picture none of mainColor.
 */
export interface QuestionChoiceProps {
  readonly choice: Choice;
  /** From 1. Pictures without a name are told apart by it. */
  readonly position: number;
  readonly isMultiple: boolean;
  readonly isSelected: boolean;
  readonly isFeedbackVisible?: boolean;
  readonly isDisabled: boolean;
  readonly mainColor?: string;
  readonly onPress: () => void;
}

/** A choice in words: a raised key that stays down while it is chosen. */
export const QuestionChoice = ({
  choice,
  isMultiple,
  isSelected,
  isFeedbackVisible,
  isDisabled,
  mainColor,
  onPress,
}: QuestionChoiceProps) => {
  const t = useTranslate();
  const { isHover, ...pointer } = useHover({ disableHover: isDisabled });
  // Undefined before the feedback, and after it for a wrong choice that was not selected; such a
  // choice keeps its plain look.
  const mark = getChoiceMark({ isFeedbackVisible, isGood: choice.good, isSelected });
  const MarkIcon = mark?.isGood ? CheckCircleIcon : XCircleIcon;
  // A mark holds the key down too, so a right choice that was missed is also shown pressed.
  const isDown = isSelected || isHover || Boolean(mark);
  // Later styles win: once judged, a selected choice has the colours of the mark in place of the
  // main colour.
  return (
    <BounceTouchable
      role={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-label={mark ? `${choice.name}, ${t(mark.spokenKey)}` : choice.name}
      disabled={isDisabled}
      onPress={onPress}
      {...pointer}
      style={[
        styles.row,
        isDown && styles.down,
        isSelected && { borderColor: mainColor, backgroundColor: alpha(mainColor, 0.06) },
        mark && { borderColor: mark.ink, backgroundColor: mark.ground },
      ]}
    >
      <QuestionChoiceCheckbox
        isMultiple={isMultiple}
        isSelected={isSelected}
        color={mark?.ink ?? (isSelected ? mainColor : colors.neutral.$50)}
      />
      <Text style={styles.text}>{choice.name}</Text>
      {mark && <MarkIcon size={24} weight="fill" color={mark.ink} />}
    </BounceTouchable>
  );
};

/**
 * Raised, a key is at least 60 high. Down, it is 57 plus a margin of 3, and the bottom border
 * loses the same 3, from 4 to 1.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 1,
    borderBottomWidth: 4,
    borderColor: colors.neutral.$10,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  // It takes as much room as before: the others stay where they are.
  down: { minHeight: 57, marginTop: 3, borderBottomWidth: 1 },
  text: { flex: 1, ...alignStart, ...Look.type.text, fontWeight: '500', color: colors.neutral.$100 },
});
