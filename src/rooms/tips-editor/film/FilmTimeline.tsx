/*
 * Ties the time of a film to the scroll position of a strip, in both directions. A new time from
 * the parent scrolls the strip; a scroll by hand is turned into a time and reported. The last
 * known position, kept in a ref, stops the two from chasing each other. While the film plays, only
 * the first direction works, and a layer over the strip turns a press into a pause.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import type { TipOverlay, TipTimelinePart } from '@/core/model/records/tips';
import { getTipVideoOverlays } from '@/core/model/tip/getters';
import { getTipVideoDuration } from '@/core/model/tip/timeline';
import type { EditableTip } from '@/core/store/state/tips';
import { layoutDirection } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { OverlayLanes } from './OverlayLanes';
import { Ruler } from './Ruler';
import { clamp, MARKER_COLOR, TICK, toStep, toTime, toWidth } from './strip';
import { TimelinePartsBar } from './TimelinePartsBar';
import { useStripScroller } from './useStripScroller';

interface FilmTimelineProps {
  readonly tip: EditableTip;
  readonly time: Ms;
  readonly isPlaying: boolean;
  readonly onTimeChange: (time: Ms) => void;
  readonly onPartPress: (part: TipTimelinePart) => void;
  readonly onOverlayPress: (overlay: TipOverlay) => void;
  /** Any press while the film plays. */
  readonly onPause: () => void;
}

/** The film as a strip under a fixed marker. It is drawn along by hand, and runs along while the film plays. */
export const FilmTimeline = ({
  tip,
  time,
  isPlaying,
  onTimeChange,
  onPartPress,
  onOverlayPress,
  onPause,
}: FilmTimelineProps) => {
  const t = useTranslate();
  const scroller = useStripScroller();
  // The scroll position in the strip's own units. A ref is enough, as it changes with the scroll
  // events and nothing drawn depends on it.
  const place = useRef(0);
  // Zero until the first layout. Half of it pads each end, so that the first and the last moment
  // can both reach the marker: a width of 400 gives 200 on each side.
  const [width, setWidth] = useState(0);
  const duration = getTipVideoDuration(tip);

  // An effect event sees the current isPlaying without making the effect run again when playing
  // starts or stops.
  const follow = useEffectEvent((to: Ms) => {
    // After a scroll by hand the stepped time comes back less than one tick from the place.
    // Scrolling to it would tug at the strip under the finger.
    const target = toWidth(to);
    // It stands there already when the strip itself was moved.
    if (Math.abs(target - place.current) < toWidth(TICK)) return;
    // Noted here because scroll events are ignored during playing; the next comparison would
    // otherwise use an old place.
    place.current = target;
    // Glides while the film plays, and jumps when the time is set at rest.
    scroller.current?.scrollTo({ x: target, animated: isPlaying });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place depends on the room that there is.
  useEffect(() => follow(time), [time, width]);

  return (
    <View style={styles.timeline} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={scroller}
        horizontal
        bounces={false}
        scrollEnabled={!isPlaying}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          // During playing the strip moves by scrollTo. Reporting those positions would send the
          // film back to moments it has passed.
          if (isPlaying) return;
          place.current = nativeEvent.contentOffset.x;
          // Clamped because a strip can be drawn past its ends.
          const next = clamp(toStep(toTime(place.current), TICK), 0, duration);
          // Many scroll events fall within one tick, so the parent hears only of a new step. The
          // time is stepped for the comparison too, as it may lie between two steps.
          if (next !== toStep(time, TICK)) onTimeChange(next);
        }}
        contentContainerStyle={{ paddingHorizontal: width / 2 }}
      >
        <View style={[styles.content, { width: toWidth(duration) }]}>
          <TimelinePartsBar tip={tip} onPress={onPartPress} />
          <Ruler duration={toStep(duration, TICK)} />
          <OverlayLanes overlays={getTipVideoOverlays(tip)} onPress={onOverlayPress} />
        </View>
      </ScrollView>
      <View style={[styles.marker, { left: width / 2 - 1 }]} />
      {isPlaying && (
        <Pressable
          role="button"
          aria-label={t('global-user:accessibility.button.videoPause')}
          onPress={onPause}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

/**
 * The marker lets touches through, so the strip can be drawn and pressed beneath it.
 */
const styles = StyleSheet.create({
  // Time runs from left to right, whatever the language.
  timeline: { ...layoutDirection('ltr'), paddingVertical: 12 },
  content: { paddingBottom: 8 },
  marker: {
    position: 'absolute',
    top: 4,
    bottom: 4,
    width: 3,
    borderRadius: Look.corner.round,
    backgroundColor: MARKER_COLOR,
    pointerEvents: 'none',
  },
});
