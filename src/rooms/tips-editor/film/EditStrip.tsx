/*
 * Shows a film as a strip that scrolls sideways, with markers for a range and, if wanted, a cursor
 * for one moment. Range and time belong to the parent: they come in as props, and new values go
 * back through the finish callbacks. Only the state of a running drag is kept here. Pictures,
 * markers, ruler and overlay lanes share one container whose width comes from the duration, so
 * that they line up.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import type { TipOverlay } from '@/core/model/records/tips';
import { layoutDirection } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { OverlayLanes, SELECTED_COLOR } from './OverlayLanes';
import { RangeTrimmer } from './RangeTrimmer';
import { Ruler } from './Ruler';
import { StripMarker } from './StripMarker';
import { StripPress } from './StripPress';
import { clamp, MARKER_COLOR, type Range, SECOND_WIDTH, TICK, toStep, toWidth } from './strip';
import { useStripScroller } from './useStripScroller';

interface EditStripProps {
  readonly duration: Ms;
  readonly range: Range;
  /** The markers stand on whole steps. */
  readonly step?: Ms;
  readonly color?: string;
  readonly onRangeChange?: (range: Range) => void;
  /**
   * Called after a drag of a marker and also after a press on the pictures; onRangeChange is
   * handed only to the trimmer.
   */
  readonly onRangeFinish: (range: Range) => void;
  /** Given with a cursor that is led to another moment. */
  readonly time?: Ms;
  /**
   * The cursor needs both this and a time. Without this callback a press on the ruler has no
   * effect.
   */
  readonly onTimeFinish?: (time: Ms) => void;
  readonly overlays?: readonly TipOverlay[];
  readonly selectedCid?: string;
  /** The pictures. */
  readonly children: ReactNode;
}

/** Room for a finger beside the first and the last marker. */
const SIDE = 44;

/** A film as a strip, on which a stretch of it is chosen. While a marker moves, the strip stands still. */
export const EditStrip = ({
  duration: givenDuration,
  range,
  step = TICK,
  color = SELECTED_COLOR,
  onRangeChange,
  onRangeFinish,
  time,
  onTimeFinish,
  overlays = [],
  selectedCid,
  children,
}: EditStripProps) => {
  const t = useTranslate();
  // Set when a range marker or the cursor is taken, cleared when it is let go. Scrolling is off
  // meanwhile, as both would answer the same sideways drag.
  const [isHeld, setIsHeld] = useState(false);
  // The cursor's place during a drag. Undefined means that the cursor follows the time from the
  // parent.
  const [heldTime, setHeldTime] = useState<Ms>();
  // Worked out once, so a later change of the range does not move the strip. It opens one second's
  // width before the range; a range that begins at 0 would give a negative place, which is raised
  // to 0.
  const [firstPlace] = useState(() => ({ x: Math.max(0, toWidth(range[0]) - SECOND_WIDTH), y: 0 }));
  const scroller = useStripScroller(firstPlace.x);
  const duration = toStep(givenDuration, step);
  const hold = (): void => setIsHeld(true);
  // A film that comes to 0 after stepping has no strip. The return stands below the hooks because
  // their order must be the same in each render.
  if (!duration) return null;
  /** A press leads the nearer end of the stretch there: not everybody can drag. */
  const moveNearest = (pressed: Ms): void => {
    // With a range of 1000 to 3000 and a step of 100, a press at 1400 moves the start there, and
    // one at 5000 moves the end. At 2000 both are equally near, and the end moves.
    const [start, end] = range;
    // Stepped first, then held within the film.
    const place = clamp(toStep(pressed, step), 0, duration);
    // The moved end stays at least one step away from the other, so a press cannot close or turn
    // round the range.
    if (Math.abs(place - start) < Math.abs(place - end)) onRangeFinish([Math.min(place, end - step), end]);
    else onRangeFinish([start, Math.max(place, start + step)]);
  };
  // The two press areas do different things: the pictures move the range, the ruler moves the
  // cursor. The trimmer gets a stepped copy of the range, since the one from the parent may lie
  // between steps.
  return (
    <ScrollView
      ref={scroller}
      horizontal
      bounces={false}
      scrollEnabled={!isHeld}
      contentOffset={firstPlace}
      style={styles.scroller}
      contentContainerStyle={styles.content}
    >
      <View style={[styles.strip, { width: toWidth(duration) }]}>
        <StripPress onPress={moveNearest}>
          <View style={styles.pictures}>{children}</View>
        </StripPress>
        <RangeTrimmer
          range={[toStep(range[0], step), toStep(range[1], step)]}
          duration={duration}
          step={step}
          color={color}
          onStart={hold}
          onChange={onRangeChange}
          onFinish={(next) => {
            setIsHeld(false);
            onRangeFinish(next);
          }}
        />
        <View>
          <StripPress onPress={(pressed) => onTimeFinish?.(clamp(toStep(pressed, TICK), 0, duration))}>
            <Ruler duration={duration} />
          </StripPress>
          {time !== undefined && onTimeFinish && (
            <StripMarker
              label={t('global-user:tipsEdit.videoActionBar.video')}
              value={heldTime ?? toStep(time, TICK)}
              lowest={0}
              highest={duration}
              step={TICK}
              grip={{ before: 22, after: 22 }}
              onStart={hold}
              onChange={setHeldTime}
              onFinish={(next) => {
                setIsHeld(false);
                // Dropped so that the parent's time counts again. If it stayed, the cursor would
                // remain here whatever time came in later.
                setHeldTime(undefined);
                onTimeFinish(next);
              }}
            >
              <View style={styles.cursor} />
              <View style={styles.knob} />
            </StripMarker>
          )}
        </View>
        <OverlayLanes overlays={overlays} selectedCid={selectedCid} />
      </View>
    </ScrollView>
  );
};

/**
 * The cursor and its knob are shifted left by half their width, 1.5 of 3 and 9 of 18, so that
 * their middle marks the moment.
 */
const styles = StyleSheet.create({
  // Time runs from left to right, whatever the language.
  scroller: layoutDirection('ltr'),
  content: { flexGrow: 1, paddingHorizontal: SIDE, paddingVertical: 12 },
  strip: { marginHorizontal: 'auto' },
  pictures: { height: SECOND_WIDTH, overflow: 'hidden' },
  cursor: { width: 3, height: 24, marginLeft: -1.5, backgroundColor: MARKER_COLOR },
  knob: {
    width: 18,
    height: 18,
    marginLeft: -9,
    marginTop: -4,
    borderRadius: Look.corner.round,
    backgroundColor: MARKER_COLOR,
  },
});
