/*
 * Puts a header with two arrows and a pressable title above whatever cells it is given. It knows
 * nothing of dates: the view inside works out the title, whether each arrow may be used and what a
 * press does, and the frame only passes presses on. A view can thus change its way of stepping
 * without a change here.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BOIconButtonDWQ } from '@/design-system/buttons/BOIconButtonDWQ';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { shadowTokens } from '@/design-system/tokens/shadowTokens';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { useTranslate } from '@/i18n/useTranslate';
import { capitalizeFirstLetter } from './monthGrid';

const { background, border } = Tokens.color;

interface CalendarFrameProps {
  readonly monthName: string;
  readonly year: number;
  /**
   * False disables the arrow but leaves it in place, so the title does not shift at the first or
   * last month.
   */
  readonly canGoBack: boolean;
  readonly canGoOn: boolean;
  readonly onBack: () => void;
  readonly onNext: () => void;
  readonly onHeaderLabelPress: () => void;
  readonly children: ReactNode;
}

/** The box of every view of the calendar: what is shown, with arrows beside it, over the cells. */
export const CalendarFrame = ({
  monthName,
  year,
  canGoBack,
  canGoOn,
  onBack,
  onNext,
  onHeaderLabelPress,
  children,
}: CalendarFrameProps) => {
  const t = useTranslate();
  // What both arrows share. `as const` keeps size and variant as exact words; without it they
  // would widen to `string`, which a prop that lists its allowed words refuses.
  const arrow = { size: 'small', variant: 'secondary-default', style: styles.arrow } as const;
  // The title stays pressable when both arrows are disabled. Its spoken label joins name and year,
  // while the visible texts are two, with the name capitalised.
  return (
    <View style={styles.box}>
      <View style={styles.header}>
        <BOIconButtonDWQ
          {...arrow}
          Icon={CaretLeftIcon}
          isDisabled={!canGoBack}
          onPress={onBack}
          accessibilityLabel={t('global-user:prev')}
        />
        <Pressable
          role="button"
          onPress={onHeaderLabelPress}
          style={[styles.title, getPressableStyle()]}
          aria-label={`${monthName} ${year}`}
        >
          <Label type="bold-1">{capitalizeFirstLetter(monthName)}</Label>
          <Label type="bold-1">{`${year}`}</Label>
        </Pressable>
        <BOIconButtonDWQ
          {...arrow}
          Icon={CaretRightIcon}
          isDisabled={!canGoOn}
          onPress={onNext}
          accessibilityLabel={t('global-user:next')}
        />
      </View>
      {children}
    </View>
  );
};

/**
 * The box centres its children, so the header has to stretch by itself. Otherwise it would be only
 * as wide as its content, and the title's `flex: 1` would have no room to push the arrows to the
 * sides.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    padding: Tokens.spacing.md,
    borderWidth: 1,
    borderColor: border.neutral.tertiary,
    borderRadius: Tokens.radius.sm,
    backgroundColor: background.white,
    ...shadowTokens.soft,
  },
  header: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  arrow: { borderWidth: 1, borderColor: border.neutral.tertiary },
  title: {
    flex: 1,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Tokens.spacing.sm,
  },
});
