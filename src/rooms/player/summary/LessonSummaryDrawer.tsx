/*
 * Slides the lesson summary in from the left over the screen and out again, with a button for
 * leaving the lesson where that is possible. The outer component runs the animation and keeps the
 * content mounted until the closing slide has ended. The inner one exists only while drawn, so its
 * dialog and cover hooks are active for just that time. The header's back press and a press on a
 * list item both call onClose, while isOpen itself stays with the parent.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { PageHeader } from '@/common/page/PageHeader';
import { useCoverScreen } from '@/common/page/screenInFront';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Battle } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useLeaveLesson } from '@/rooms/player/stack/leaveLesson';
import { BattleScoreSummary } from './BattleScoreSummary';
import { LessonSummaryList, type LessonSummaryProps } from './LessonSummaryList';

const DURATION = 300;
const CONTENT_WIDTH = 528;

interface LessonSummaryDrawerProps extends LessonSummaryProps {
  readonly isOpen: boolean;
  readonly onClose: () => void;
  readonly currentBattle?: Battle;
}

/**
 * Kept apart from the drawer so that these hooks mount and unmount with the drawn content. What
 * remains in `summary` goes both to the leave hook and to the list, so the two work on the same
 * lesson and progress.
 */
const DrawerContent = ({ onClose, currentBattle, ...summary }: Omit<LessonSummaryDrawerProps, 'isOpen'>) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Staying in the lesson closes the drawer as well, since onStay is onClose.
  const { canLeave, leave, confirmation } = useLeaveLesson({ ...summary, onStay: onClose });
  const dialog = useRef<ViewInstance>(null);
  useDialogLayer(dialog, onClose);
  useCoverScreen();

  return (
    <View ref={dialog} role="dialog" aria-modal tabIndex={-1} style={styles.dialog}>
      <PageHeader title={summary.lesson?.title} onBackPress={onClose} />
      <View style={styles.content}>
        {currentBattle && summary.lesson && (
          <BattleScoreSummary
            battle={currentBattle}
            lesson={summary.lesson}
            lessonActive={summary.lessonActive}
          />
        )}
        <LessonSummaryList {...summary} hasTitle={false} onItemPress={onClose} />
      </View>
      {canLeave && (
        <View style={styles.footer}>
          <APPLabelButtonDWQ
            size="large"
            variant="secondary-default"
            color={mainColor}
            label={t('global-user:lesson.close.quit')}
            onPress={leave}
          />
        </View>
      )}
      {confirmation}
    </View>
  );
};

/** The summary over the whole screen, with the way out of the lesson. */
export const LessonSummaryDrawer = ({ isOpen, onClose, ...summary }: LessonSummaryDrawerProps) => {
  const { width } = useWindowDimensions();
  const progress = useAnimationValue(0);
  const [isDrawn, setIsDrawn] = useState(false);
  // Set while rendering, so the content is there before the opening slide starts. There is no
  // matching reset here, because the content must stay visible while it slides out.
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const slide = timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: DURATION,
      useNativeDriver: canUseNativeDriver,
    });
    slide.start(({ finished }) => {
      // A slide that was interrupted reports finished as false. Without this check, reopening the
      // drawer halfway through closing would remove the content.
      if (finished && !isOpen) setIsDrawn(false);
    });
    // Stops the running slide before the next one starts; the next slide goes on from the value
    // `progress` has reached.
    return () => slide.stop();
  }, [isOpen, progress]);

  // Has to stay below the hooks, which must run in the same order on every render.
  if (!isDrawn) return null;

  // On a screen 400 wide, progress 0 puts the drawer at -400, 0.5 at -200 and 1 at 0.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <Animated.View style={[styles.drawer, { transform: [{ translateX }] }]}>
      <DrawerContent {...summary} onClose={onClose} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  drawer: { ...StyleSheet.absoluteFill, zIndex: 5, backgroundColor: 'white' },
  dialog: { flex: 1 },
  content: { flex: 1, width: '100%', maxWidth: CONTENT_WIDTH, alignSelf: 'center' },
  footer: { padding: 12, alignItems: 'center', borderTopWidth: 1, borderTopColor: Look.color.line },
});
