/*
 * Slides the lesson summary in from the left and out again, with a button to leave the lesson
 * where that is possible. The parent owns whether it is open; the drawer keeps a second flag of
 * its own so that it stays drawn until the closing slide has ended. Back, a pressed item and
 * staying after all each call onClose.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageHeader } from '@/app/page/PageHeader';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useTranslate } from '@/i18n/useTranslate';
import { useLeaveLesson } from '@/player/leaveLesson';
import { useAppSelector } from '@/store/hooks';
import { LessonSummaryList, type LessonSummaryProps } from './LessonSummaryList';

const DURATION = 300;
/**
 * On wider screens the list stops growing here and is centred, while the drawer itself still
 * covers everything.
 */
const CONTENT_WIDTH = 528;

interface LessonSummaryDrawerProps extends LessonSummaryProps {
  readonly isOpen: boolean;
  readonly onClose: () => void;
}

/** The summary over the whole screen, with the way out of the lesson. */
export const LessonSummaryDrawer = ({ isOpen, onClose, ...summary }: LessonSummaryDrawerProps) => {
  const t = useTranslate();
  const { width } = useWindowDimensions();
  const mainColor = useAppSelector(getMainColor);
  const progress = useAnimationValue(0);
  // Outlives isOpen on closing: if the drawer went by isOpen alone, it would vanish before it
  // could slide out.
  const [isDrawn, setIsDrawn] = useState(false);
  // Set during the render, not in an effect, so that React renders again at once and the drawer is
  // there when its slide begins.
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const slide = timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: DURATION,
      useNativeDriver: canUseNativeDriver,
    });
    slide.start(({ finished }) => {
      // A slide that was stopped reports finished as false. Opening again halfway through closing
      // therefore does not remove the drawer.
      if (finished && !isOpen) setIsDrawn(false);
    });
    // Stops the running slide before the opposite one starts on the same value.
    return () => slide.stop();
  }, [isOpen, progress]);

  // Called before the early return, since a hook may not be skipped in some renders.
  const { canLeave, leave, confirmation } = useLeaveLesson({ ...summary, onStay: onClose });
  if (!isDrawn) return null;

  // With a width of 400, progress 0 puts the drawer at -400, 0.5 at -200 and 1 at 0.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <Animated.View role="dialog" aria-modal style={[styles.drawer, { transform: [{ translateX }] }]}>
      <PageHeader title={summary.lesson?.title} onBackPress={onClose} />
      <View style={styles.content}>
        <LessonSummaryList {...summary} onItemPress={onClose} />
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
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  drawer: { ...StyleSheet.absoluteFill, zIndex: 5, backgroundColor: 'white' },
  content: { flex: 1, width: '100%', maxWidth: CONTENT_WIDTH, alignSelf: 'center' },
  footer: { padding: 12, alignItems: 'center', borderTopWidth: 1, borderTopColor: '#e2e5e9' },
});
