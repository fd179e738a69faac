/*
 * Lays out the parts of a tip's timeline in a row, with widths derived from their durations. A
 * part shows its frames; where it has a linked overlay it is a break, and drawings of that overlay
 * cover the frames. With onPress the parts become buttons under a coloured veil, without it they
 * are plain pictures. The frames come from the store, the timeline from the tip that is passed in.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Ms } from '@/core/model/records/common';
import type { TipOverlay, TipTimelinePart } from '@/core/model/records/tips';
import {
  getPartDuration,
  getTimelinePartFrames,
  getTimelinePartLinkedOverlay,
  getTipsTimeline,
} from '@/core/model/tip/timeline';
import { useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FramesRow } from './FramesRow';
import { LayoutDrawing } from './LayoutDrawing';
import { SECOND, SECOND_WIDTH, toWidth } from './strip';

interface TimelinePartsBarProps {
  readonly tip: EditableTip;
  /** Given where a part can be opened; each shows its colour then. */
  readonly onPress?: (part: TipTimelinePart) => void;
}

/**
 * 2,500 ms gives three drawings, as the count is rounded up; the part hides what sticks out past
 * its own width.
 */
interface BreakDrawingsProps {
  readonly insert: TipOverlay;
  readonly duration: Ms;
}

/** What a break shows, once a second like the film's own pictures. */
const BreakDrawings = ({ insert, duration }: BreakDrawingsProps) => (
  <View style={styles.break}>
    {Array.from({ length: Math.ceil(duration / SECOND) }, (_, second) => (
      // A drawing stands for its second.
      <LayoutDrawing key={String(second)} side={SECOND_WIDTH} overlay={insert} />
    ))}
  </View>
);

/** The parts of a film side by side, as long as they play. */
export const TimelinePartsBar = ({ tip, onPress }: TimelinePartsBarProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const frames = useAppSelector(({ memberTips }) => memberTips.frames);
  return (
    <View style={styles.bar}>
      {getTipsTimeline(tip).map((part, index) => {
        // Found for a break, missing for a stretch of film; this one value decides on colour,
        // drawings, label and pencil below.
        const insert = getTimelinePartLinkedOverlay(tip, part);
        // A stretch of film that has no colour yet falls back to a neutral one.
        const color = insert ? mainColor : (part.editColor ?? Look.color.hint);
        const content = (
          <>
            <FramesRow frames={getTimelinePartFrames(frames, part) as readonly (string | undefined)[]} />
            {insert && <BreakDrawings insert={insert} duration={getPartDuration(part)} />}
          </>
        );
        // The same scale as the ruler, so that parts and marks line up.
        const size = { width: toWidth(getPartDuration(part)) };
        // No button role here, as there is nothing to open.
        if (!onPress)
          return (
            <View key={part.cid} style={[styles.part, size]}>
              {content}
            </View>
          );
        // The number in the label counts breaks and stretches of film together, so the second part
        // is 2 whichever kind it is.
        const name = insert ? 'inserts.headerTitle' : 'timeline.headerTitle';
        return (
          <Pressable
            key={part.cid}
            role="button"
            aria-label={`${t(`global-user:tipsEdit.${name}`)} ${index + 1}`}
            onPress={() => onPress(part)}
            style={({ pressed }) => [styles.part, size, pressed && styles.pressed]}
          >
            {content}
            <View style={[styles.veil, { borderColor: color }]}>
              <View style={[styles.tint, { backgroundColor: color }]} />
              {!insert && <PencilSimpleIcon size={20} color="white" />}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: SECOND_WIDTH },
  part: { height: SECOND_WIDTH, overflow: 'hidden', backgroundColor: Look.color.hint },
  pressed: { opacity: 0.6 },
  break: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    pointerEvents: 'none',
  },
  tint: { ...StyleSheet.absoluteFill, opacity: 0.3 },
});
