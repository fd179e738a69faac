/*
 * Draws the bar under a chapter page with Previous and Next, and listens for the matching keys. It
 * decides nothing about the way itself: both the buttons and the keys call the functions it is
 * given. While the lesson's minimum time still runs on the last page, Next turns into a locked
 * button that tells the time left.
 */
import { StyleSheet, View } from 'react-native';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_CONTENT_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Ms } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { Look } from '@/design-system/tokens/look';
import { formatDuration } from '@/i18n/clockDurations';
import { getReadableDuration } from '@/i18n/durations';
import { useTranslate } from '@/i18n/useTranslate';

interface ChapterBottomBarProps {
  /**
   * Position of the page within its chapter, from 0.
   */
  readonly index: number;
  readonly text: string;
  readonly disableNextButton?: boolean;
  readonly goToNext: () => void;
  readonly goToPrev: () => void;
  /** Of the lesson's minimum time. */
  readonly remainingTime: Ms;
  /**
   * Replaces the text of Next by the remaining time and blocks the button.
   */
  readonly displayRemainingTime: boolean;
}

export const ChapterBottomBar = ({
  index,
  text,
  disableNextButton = false,
  goToNext,
  goToPrev,
  remainingTime,
  displayRemainingTime,
}: ChapterBottomBarProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // The first page has no Previous, neither as a button nor by key.
  const hasPrevious = index > 0;

  // The keys follow disableNextButton; otherwise they would lead past a page whose film has to be
  // seen first.
  useKeyPress([ACTION_KEYS.NEXT, ACTION_KEYS.NEXT_ALT], goToNext, {
    isEnabled: !disableNextButton,
    delay: KEY_PRESSED_DELAY,
  });
  useKeyPress([ACTION_KEYS.PREVIOUS, ACTION_KEYS.PREVIOUS_ALT], goToPrev, {
    isEnabled: hasPrevious,
    delay: KEY_PRESSED_DELAY,
  });

  // Seen and spoken labels are made apart: the visible one uses the clock form of the duration.
  const label = displayRemainingTime
    ? t('global-user:lesson.finish.timeRemaining', { duration: formatDuration(remainingTime) })
    : text;
  // Screen readers get the extended form of the same duration, in a sentence of its own.
  const spokenLabel = displayRemainingTime
    ? t('global-user:lesson.finish.timeRemainingLong', {
        duration: getReadableDuration({ durationInMs: remainingTime, format: 'extended' }),
      })
    : text;
  return (
    <View style={styles.bar}>
      <View style={[styles.content, isLarge && styles.atEnd]}>
        {hasPrevious && (
          <APPIconButtonDWQ
            Icon={CaretLeftIcon}
            size="large"
            variant="secondary-default"
            color={mainColor}
            accessibilityLabel={t('global-user:back')}
            accessibilityHint={t('global-user:back')}
            onPress={goToPrev}
          />
        )}
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          LeadingIcon={displayRemainingTime ? LockIcon : undefined}
          label={label}
          accessibilityLabel={spokenLabel}
          isDisabled={disableNextButton || displayRemainingTime}
          onPress={goToNext}
          containerStyle={isLarge ? styles.largeNext : styles.next}
          style={styles.fullWidth}
        />
      </View>
    </View>
  );
};

/**
 * On phones Next fills what Previous leaves free; on large screens it is 268 wide at the end of
 * the row. ChapterContent reserves 340 for both buttons and their gaps when it places a toast
 * beside them, so a wider button or gap here needs a larger number there.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  content: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, flexDirection: 'row', gap: 12 },
  atEnd: { justifyContent: 'flex-end' },
  next: { flex: 1 },
  largeNext: { width: 268 },
  fullWidth: { width: '100%' },
});
