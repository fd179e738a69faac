/*
 * Draws one gap inside the running text, as a button that shows the chosen word or as a field to
 * type in, depending on the type of the gap. Neither keeps the answer: the label comes in from
 * above, and a typed text goes out through onType and returns as the new label. The field also
 * follows the selection, taking the focus when its gap is selected and reporting itself as
 * selected when it is focused by hand.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, Text, TextInput, type TextInputInstance, View } from 'react-native';
import { getGreatestGapLabelLength } from '@/core/model/answers/gapFillAnswers';
import type { Gap } from '@/core/model/records/questions';
import { highContrastColorCalc } from '@/design-system/design/colorRules';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { cleanNumberText } from '../free/typedNumber';
import { isTypedGap } from './gapText';

/**
 * Shared with the words in GapFillText, so that a box and the words beside it have the same
 * height.
 */
export const TEXT_LINE_HEIGHT = 32;

interface GapFillWordProps {
  readonly gap: Gap;
  /** From 1, in the order of the text. */
  readonly position: number;
  /**
   * Empty while the gap holds nothing. The dashed border of a word box depends on that.
   */
  readonly label: string;
  readonly isSelected: boolean;
  readonly isReadOnly: boolean;
  readonly mainColor?: string;
  readonly onSelect: () => void;
  readonly onType: (text: string) => void;
  /** The return key. */
  readonly onConfirm: () => void;
  /**
   * The last field gives up the focus on the return key. The others keep it, so the keyboard stays
   * up until the next field takes over.
   */
  readonly isLast: boolean;
}

/** The question slides in first: a field that takes the focus on its way would drag the page along. */
const FOCUS_DELAY = 750;

const getPale = (mainColor: string | undefined): string => highContrastColorCalc(mainColor, 0.96);

/**
 * The least width comes from all choices and not from the chosen one: a greatest length of 7 gives
 * 84. Later styles win, so a filled box has a solid border whether it is selected or not.
 */
const GapFillWordSet = ({
  gap,
  position,
  label,
  isSelected,
  isReadOnly,
  mainColor,
  onSelect,
}: GapFillWordProps) => {
  const t = useTranslate();
  return (
    <Pressable
      role="button"
      aria-label={`${t('global-user:lesson.chapter.quizz.gapfill.word')} ${position} ${label}`.trim()}
      aria-current={isSelected || undefined}
      disabled={isReadOnly}
      onPress={onSelect}
      style={styles.touchArea}
    >
      <View
        style={[
          styles.box,
          { minWidth: 12 * getGreatestGapLabelLength(gap.choices) },
          isSelected && { borderColor: mainColor, backgroundColor: getPale(mainColor) },
          label !== '' && { borderStyle: 'solid', borderColor: mainColor },
        ]}
      >
        <Text style={styles.label}>{label}</Text>
      </View>
    </Pressable>
  );
};

const GapFillWordFreeText = ({
  gap,
  position,
  label,
  isSelected,
  isReadOnly,
  mainColor,
  onSelect,
  onType,
  onConfirm,
  isLast,
}: GapFillWordProps) => {
  const t = useTranslate();
  const field = useRef<TextInputInstance>(null);
  const isNumber = gap.type === 'free-number';
  // A field that can't be edited may be selected, but it must not take the focus.
  const isWanted = isSelected && !isReadOnly;
  const isShown = useRef(false);
  // A field the learner touched has the focus already and became selected through onFocus, so it
  // isn't focused a second time.
  const takeFocus = useEffectEvent(() => {
    if (!field.current?.isFocused()) field.current?.focus();
  });
  useEffect(() => {
    // Only the first run waits out the slide. A gap selected later takes the focus with a delay of
    // 0.
    const delay = isShown.current ? 0 : FOCUS_DELAY;
    // Set before the early return, so that a field which wasn't selected at first also counts as
    // shown and doesn't wait 750 ms later.
    isShown.current = true;
    if (!isWanted) return undefined;
    const timer = setTimeout(() => takeFocus(), delay);
    // Stops a field from taking the focus after the selection has moved on or the question has
    // gone.
    return () => clearTimeout(timer);
  }, [isWanted]);
  // The box is a separate view behind the field. A number is cleaned on every change: "3,5"
  // becomes "3.5", and "3," stays "3." so that decimals can follow.
  return (
    <View style={styles.touchArea}>
      <View
        style={[
          styles.box,
          styles.fieldBox,
          isSelected && { borderColor: mainColor },
          isWanted && { borderStyle: 'solid', backgroundColor: getPale(mainColor) },
        ]}
      />
      <TextInput
        ref={field}
        value={label}
        onChangeText={(text) => onType(isNumber ? cleanNumberText(text) : text)}
        onFocus={onSelect}
        onSubmitEditing={onConfirm}
        submitBehavior={isLast ? 'blurAndSubmit' : 'submit'}
        editable={!isReadOnly}
        inputMode={isNumber ? 'decimal' : 'text'}
        autoCapitalize="none"
        aria-label={`${t('global-user:lesson.chapter.quizz.gapfill.word')} ${position}`}
        style={[styles.label, styles.field]}
      />
    </View>
  );
};

/** A gap: one to choose a word for, or one to type in. */
export const GapFillWord = (props: GapFillWordProps) =>
  isTypedGap(props.gap) ? <GapFillWordFreeText {...props} /> : <GapFillWordSet {...props} />;

/**
 * The field's box is inset by 6 at the top and bottom of a touch area of 44, which leaves the 32
 * of a text line.
 */
const styles = StyleSheet.create({
  // Higher than the box, so that a finger finds it between two lines.
  touchArea: { flexShrink: 1, minHeight: 44, justifyContent: 'center', marginHorizontal: 1 },
  box: {
    minHeight: TEXT_LINE_HEIGHT,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: Tokens.color.border.field,
    borderRadius: Look.corner.chip,
    backgroundColor: 'white',
  },
  label: { ...Look.type.title, textAlign: 'center', color: colors.neutral.$100 },
  fieldBox: { position: 'absolute', top: 6, bottom: 6, left: 0, right: 0, pointerEvents: 'none' },
  // The box behind it shows the focus.
  field: {
    width: 150,
    minWidth: 60,
    maxWidth: '100%',
    minHeight: 44,
    paddingHorizontal: 8,
    // Without a style of its own a browser's outline has no width to change.
    outlineStyle: 'solid',
    outlineWidth: 0,
    // Browsers draw a field below whatever has a place of its own.
    position: 'relative',
    zIndex: 1,
  },
});
