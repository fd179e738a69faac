/*
 * Turns touches around a scroll view into pull-to-refresh. A touch that begins at the top of the
 * page sets the start, its moves become `pulled`, and the release asks for a refresh if the pull
 * was long enough. The scroll view reports the offset that decides whether a pull counts.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { Subject } from 'rxjs';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { PageScrolls } from './pageScrolls';
import type { RefreshableScrollProps } from './refreshableScrollTypes';

/** How far a finger pulls before it counts. */
const ENOUGH = 72;
/**
 * Side of the round sign, which starts hidden above the edge: a pull of 10 puts its top at -30, a
 * full one at 32.
 */
const SIZE = 40;

/** A page that is refreshed by pulling it down: browsers have no gesture for a part of a page. */
export const RefreshableScroll = ({
  isRefreshing,
  onRefresh,
  color,
  ...scrollProps
}: RefreshableScrollProps) => {
  const [scrolls] = useState(() => new Subject<void>());
  const offset = useRef(0);
  const startY = useRef<number | undefined>(undefined);
  const [pulled, setPulled] = useState(0);
  const [hasAsked, setHasAsked] = useState(false);
  // `onRefresh` has to raise `isRefreshing` by the render that follows the release; otherwise the
  // request is forgotten here and no spinner shows.
  if (hasAsked && !isRefreshing && !pulled) setHasAsked(false);

  const begin = ({ nativeEvent }: GestureResponderEvent): void => {
    // A touch that begins further down gets no start, so it never turns into a pull, even if it
    // scrolls up to the top.
    startY.current = offset.current <= 0 ? nativeEvent.touches[0]?.pageY : undefined;
  };
  const pull = ({ nativeEvent }: GestureResponderEvent): void => {
    const y = nativeEvent.touches[0]?.pageY;
    if (y === undefined || startY.current === undefined || offset.current > 0) return;
    // Half of the finger's way, kept within 0 and 72: 100 down gives 50, and 144 or more gives the
    // full 72.
    setPulled(Math.max(0, Math.min(ENOUGH, (y - startY.current) / 2)));
  };
  const release = (): void => {
    if (pulled >= ENOUGH) {
      setHasAsked(true);
      onRefresh();
    }
    startY.current = undefined;
    setPulled(0);
  };
  // A refresh that was not asked for by pulling shows no sign.
  const isShown = pulled > 0 || (hasAsked && isRefreshing);
  return (
    <View onTouchStart={begin} onTouchMove={pull} onTouchEnd={release} style={styles.page}>
      <PageScrolls value={scrolls}>
        <ScrollView
          {...scrollProps}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.y;
            scrolls.next();
          }}
          style={styles.scroll}
        />
      </PageScrolls>
      {isShown && (
        <View
          style={[styles.sign, { top: (pulled || ENOUGH) - SIZE, opacity: pulled ? pulled / ENOUGH : 1 }]}
        >
          <ActivityIndicator animating={!pulled} hidesWhenStopped={false} color={color} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Else the browser would load the whole page anew.
  scroll: { overscrollBehaviorY: 'contain' } as ViewStyle,
  sign: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
});
