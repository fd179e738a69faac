/*
 * Draws the bar above a story: a button to close it and, for more than one page, two step buttons
 * around a counter. It holds no page of its own: a step calls `changePage` with the neighbouring
 * index, and the counter moves only when a new `actualIndex` comes in.
 */
import { StyleSheet, Text, View } from 'react-native';
import { HeaderBar } from '@/common/page/HeaderBar';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { colors } from '@/design-system/earlier/tokens';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface StepButtonProps {
  readonly Icon: IconComponent;
  readonly label: string;
  /**
   * Blocks the press, is told to screen readers and dims the button, so that what is seen, heard
   * and possible agree.
   */
  readonly isDisabled: boolean;
  readonly onPress: () => void;
}

const StepButton = ({ Icon, label, isDisabled, onPress }: StepButtonProps) => (
  <AccessibleTouchable
    disabled={isDisabled}
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityHint={label}
    accessibilityState={{ disabled: isDisabled }}
    customWrapperStyle={[styles.step, isDisabled && styles.disabled]}
  >
    <Icon size={18} color="white" />
  </AccessibleTouchable>
);

interface HeaderPaginationProps {
  /**
   * Counts from 0, while the reader sees it from 1: index 1 of 3 reads `2 / 3`.
   */
  readonly actualIndex: number;
  /**
   * With 0 or 1 the steps and the counter are left out, and only the way to close remains.
   */
  readonly nbrOfElements: number;
  /** The last page is still closed. */
  readonly disableNext: boolean;
  /**
   * Gets the index to go to, not a direction. The steps are disabled at both ends, so for a valid
   * `actualIndex` it stays from 0 to `nbrOfElements - 1`.
   */
  readonly changePage: (index: number) => void;
  readonly onClosePress: () => void;
}

/** The way out of a story, and where one is in it. */
export const HeaderPagination = ({
  actualIndex,
  nbrOfElements,
  disableNext,
  changePage,
  onClosePress,
}: HeaderPaginationProps) => {
  const t = useTranslate();
  // The empty view at the end is as wide as the close button, 60, and balances it so that the
  // steps have the same space on both sides.
  return (
    <HeaderBar noElevation style={styles.header}>
      <AccessibleTouchable
        onPress={onClosePress}
        accessibilityRole="button"
        accessibilityLabel={t('global-user:quit')}
        accessibilityHint={t('global-user:quit')}
        customWrapperStyle={styles.close}
      >
        <XIcon size={24} color="white" />
      </AccessibleTouchable>
      {nbrOfElements > 1 && (
        <View style={styles.steps}>
          <StepButton
            Icon={ArrowLeftIcon}
            label={t('global-user:back')}
            isDisabled={actualIndex === 0}
            onPress={() => changePage(actualIndex - 1)}
          />
          <Text style={styles.counter}>{`${actualIndex + 1} / ${nbrOfElements}`}</Text>
          <StepButton
            Icon={ArrowRightIcon}
            label={t('global-user:next')}
            isDisabled={disableNext || actualIndex === nbrOfElements - 1}
            onPress={() => changePage(actualIndex + 1)}
          />
        </View>
      )}
      <View style={styles.close} />
    </HeaderBar>
  );
};

/**
 * The counter has a minimum width and digits of equal width, so the arrows stay under the finger
 * from one page to the next.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.neutral.$100 },
  close: { width: 60, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  steps: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  step: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  disabled: { opacity: 0.25 },
  counter: {
    minWidth: 56,
    ...Look.type.text,
    fontWeight: '600',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    color: 'white',
  },
});
