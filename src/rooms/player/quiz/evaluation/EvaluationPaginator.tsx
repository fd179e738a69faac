/*
 * Draws the row under a test's questions: a back button, the position such as "3 / 10", and a
 * forward button. The current index belongs to the caller; a press only calls back, and the row
 * changes once a new index comes in. The measured width of the row and the learner's font setting
 * decide whether the forward button carries its label or just a caret.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { colors } from '@/design-system/earlier/tokens';
import { useLayout } from '@/design-system/hooks/useLayout';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';

interface EvaluationPaginatorProps {
  /**
   * Counts from zero; the row shows it plus one, so index 2 of 10 reads "3 / 10".
   */
  readonly actualIndex: number;
  readonly nbrOfElements: number;
  readonly mainColor?: string;
  readonly onPrev: () => void;
  readonly onNext: () => void;
}

/**
 * Both the widest the row may get and the width from which the label is shown. As the row is
 * capped at this very value, the comparison has to include equality, or the label would not appear
 * at all.
 */
const ROOMY = 350;

/** To and fro between the questions of a test. */
export const EvaluationPaginator = ({
  actualIndex,
  nbrOfElements,
  mainColor,
  onPrev,
  onNext,
}: EvaluationPaginatorProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const hasLargeFont = useIsLargeFontSizeEnabled();
  // Until the first layout is known the width counts as 0, so the row begins with the caret
  // button.
  const { layout, onLayout } = useLayout();
  const size = isLarge ? 'large' : 'medium';
  const nextLabel = t('global-user:lesson.chapter.button.nextQuestion');
  // With 5 questions index 4 is the last. An empty test gives 0 >= -1, so forward is disabled
  // there as well.
  const isLast = actualIndex >= nbrOfElements - 1;
  return (
    <View onLayout={onLayout} style={styles.row}>
      <APPIconButtonDWQ
        size={size}
        variant="secondary-default"
        color={mainColor}
        Icon={CaretLeftIcon}
        accessibilityLabel={t('global-user:lesson.chapter.button.previousQuestion')}
        isDisabled={actualIndex <= 0}
        onPress={onPrev}
      />
      <Text style={[styles.position, isLarge && styles.largePosition]}>
        {actualIndex + 1} / {nbrOfElements}
      </Text>
      {(layout?.width ?? 0) >= ROOMY && !hasLargeFont ? (
        <APPLabelButtonDWQ
          size={size}
          variant="primary-default"
          color={mainColor}
          label={nextLabel}
          TrailingIcon={CaretRightIcon}
          isDisabled={isLast}
          onPress={onNext}
        />
      ) : (
        <APPIconButtonDWQ
          size={size}
          variant="secondary-default"
          color={mainColor}
          Icon={CaretRightIcon}
          accessibilityLabel={nextLabel}
          isDisabled={isLast}
          onPress={onNext}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    width: '100%',
    maxWidth: ROOMY,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  position: {
    ...Look.type.text,
    fontWeight: '600',
    color: colors.neutral.$100,
    fontVariant: ['tabular-nums'],
  },
  largePosition: Look.type.title,
});
