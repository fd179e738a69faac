import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { TipTimelinePart } from '@/core/model/records/tips';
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
import { SECOND_WIDTH, toWidth } from './strip';

interface TimelinePartsBarProps {
  readonly tip: EditableTip;
  /** Given where a part can be opened; each shows its colour then. */
  readonly onPress?: (part: TipTimelinePart) => void;
}

/** The parts of a film side by side, as long as they play. */
export const TimelinePartsBar = ({ tip, onPress }: TimelinePartsBarProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const frames = useAppSelector(({ memberTips }) => memberTips.frames);
  return (
    <View style={styles.bar}>
      {getTipsTimeline(tip).map((part, index) => {
        const insert = getTimelinePartLinkedOverlay(tip, part);
        const color = insert ? mainColor : (part.editColor ?? Look.color.hint);
        const content = insert ? (
          <Text numberOfLines={2} style={[styles.insert, { backgroundColor: mainColor }]}>
            {insert.content?.value}
          </Text>
        ) : (
          <FramesRow frames={getTimelinePartFrames(frames, part) as readonly (string | undefined)[]} />
        );
        const size = { width: toWidth(getPartDuration(part)) };
        if (!onPress)
          return (
            <View key={part.cid} style={[styles.part, size]}>
              {content}
            </View>
          );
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
  insert: {
    height: SECOND_WIDTH,
    padding: 8,
    ...Look.type.fact,
    fontWeight: '600',
    color: 'white',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    pointerEvents: 'none',
  },
  tint: { ...StyleSheet.absoluteFill, opacity: 0.3 },
});
