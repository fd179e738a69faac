/*
 * Renders a handle and, under it, a panel whose height runs between 0 and OPEN_HEIGHT. A press and
 * a vertical drag both end in settle, which stores the open flag and animates the height, while a
 * drag in progress sets the height directly. The pan responder is created once, so it reads the
 * present flag and settle through a ref that is refreshed after each render. The content stays
 * mounted while the panel is closed, and is then hidden from assistive technology.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Pressable, StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useInert } from '@/design-system/accessibility/useInert';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { describeSessionDate } from '@/rooms/sessions/screen/sessionDate';
import type { SessionScreenProps } from '@/rooms/sessions/screen/types';
import { RemoteLiveSessionInfos } from './RemoteLiveSessionInfos';
import { RemoteStepList } from './RemoteStepList';

export const HANDLE_HEIGHT = 25;
/**
 * The inner view has this same fixed height, so a growing panel uncovers its content instead of
 * squeezing it on the way.
 */
const OPEN_HEIGHT = 314;
const MOVE = 250;
/** Less is a press that slipped. */
const DRAG = 8;

/** Above the presenter's buttons on a phone: the session's steps, when it is pulled up. */
export const RemoteDrawer = ({ lesson, session }: Pick<SessionScreenProps, 'lesson' | 'session'>) => {
  const t = useTranslate();
  const language = useLanguage();
  const mainColor = useAppSelector(getMainColor);
  const [isOpen, setIsOpen] = useState(false);
  const height = useAnimationValue(0);
  const content = useRef<ViewInstance>(null);
  useInert(content, !isOpen);

  // The flag changes at once and the height follows, so a new drag during the animation already
  // starts from the new state.
  const settle = (opens: boolean): void => {
    setIsOpen(opens);
    // Height is a layout property, which the native driver cannot animate.
    timing(height, { toValue: opens ? OPEN_HEIGHT : 0, duration: MOVE, useNativeDriver: false }).start();
  };
  // The responder below closes over the first render. Without this ref it would see a closed
  // drawer for good.
  const latest = useRef({ isOpen, settle });
  useEffect(() => {
    latest.current = { isOpen, settle };
  });
  // The state initialiser runs once, so a render in the middle of a drag keeps the same responder
  // and its gesture.
  const [pan] = useState(() =>
    PanResponder.create({
      // Claims the touch from the button only for a mostly vertical move: dy -12 with dx 5 is a
      // drag, dy -6 remains a press, and dy 12 with dx 20 is sideways.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dy) > DRAG && Math.abs(dy) > Math.abs(dx),
      onPanResponderMove: (_event, { dy }) => {
        const start = latest.current.isOpen ? OPEN_HEIGHT : 0;
        // Upward moves have a negative dy. From closed, dy -100 gives a height of 100; from open,
        // dy 40 gives 274. The clamp stops the panel at either end.
        height.setValue(Math.min(Math.max(start - dy, 0), OPEN_HEIGHT));
      },
      onPanResponderRelease: (_event, { dy }) => {
        const { isOpen: wasOpen, settle: end } = latest.current;
        // Beyond a quarter of the height, 78.5, the direction decides: dy -80 opens and dy 80
        // closes. A shorter drag, such as dy 30, falls back to the state before it.
        end(Math.abs(dy) > OPEN_HEIGHT / 4 ? dy < 0 : wasOpen);
      },
      // Another responder has taken the gesture over, so nothing was decided. Without this the
      // panel would stay where the drag left it.
      onPanResponderTerminate: () => latest.current.settle(latest.current.isOpen),
    }),
  );

  return (
    <>
      {/* Around the button, whose own touch handlers would replace these. */}
      <View {...pan.panHandlers}>
        <Pressable
          role="button"
          aria-label={t('global-user:live.remote.followToLive')}
          aria-expanded={isOpen}
          onPress={() => settle(!isOpen)}
          style={styles.handle}
        >
          <View style={styles.bar} />
        </Pressable>
      </View>
      <Animated.View ref={content} aria-hidden={!isOpen} style={[styles.content, { height }]}>
        <View style={styles.steps}>
          <Text numberOfLines={2} style={[styles.title, { color: mainColor }]}>
            {lesson.title}
          </Text>
          <Text style={styles.date}>{describeSessionDate(session, language)}</Text>
          <RemoteLiveSessionInfos session={session} style={styles.infos} />
          <RemoteStepList lesson={lesson} session={session} isHorizontal />
        </View>
      </Animated.View>
    </>
  );
};

const styles = StyleSheet.create({
  handle: { height: HANDLE_HEIGHT, alignItems: 'center', justifyContent: 'center', cursor: 'pointer' },
  bar: { width: 35, height: 5, borderRadius: Look.corner.round, backgroundColor: Look.color.hint },
  content: { overflow: 'hidden' },
  steps: { height: OPEN_HEIGHT, gap: 12, paddingTop: 4 },
  title: { paddingHorizontal: 16, ...Look.type.text, fontWeight: 'bold', textAlign: 'center' },
  date: { marginTop: -10, ...Look.type.fact, textAlign: 'center', color: Look.color.hint },
  infos: { marginHorizontal: 16, borderRadius: Look.corner.chip },
});
