/*
 * Builds the steps from the lesson and the session, shows them as cards in a FlatList and scrolls
 * to the current one whenever its index changes. It is a column by default and a snapping row when
 * isHorizontal is set. Cards have a fixed size, so one pitch, card plus gap, serves the item
 * layout, the snapping and the scroll offset alike.
 */
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { RemoteStepCard } from './RemoteStepCard';
import { getCurrentStepIndex, listRemoteSteps, type RemoteStep } from './remoteSteps';

const CARD = { height: 140, width: 260 };
/**
 * 140 and twice the vertical margin of 5 in rowCard make 150. Change the margin and this sum
 * together, or the scroll misses the cards.
 */
const ROW_PITCH = CARD.height + 10;
/**
 * Likewise 260 and twice the horizontal margin of 8 in columnCard: 276.
 */
const COLUMN_PITCH = CARD.width + 16;

interface RemoteStepListProps {
  readonly lesson: DecoratedLesson;
  readonly session: LessonSession;
  readonly isHorizontal?: boolean;
}

/** The session's steps. It follows the one that is on the screens. */
export const RemoteStepList = ({ lesson, session, isHorizontal = false }: RemoteStepListProps) => {
  const { width } = useWindowDimensions();
  const list = useRef<FlatList<RemoteStep>>(null);
  const steps = listRemoteSteps(lesson, session);
  const current = getCurrentStepIndex(steps, lesson, session);
  // Signature steps do not count in a card's place. With 12 contents and 2 signatures, the card at
  // index 2 reads "3/12".
  const signatures = steps.filter(({ type }) => type.endsWith('signature'));
  const activityCount = steps.length - signatures.length;
  const pitch = isHorizontal ? COLUMN_PITCH : ROW_PITCH;

  useEffect(() => {
    // Below 0 no step is on the screens yet, and the list stays where it is.
    if (current < 0) return undefined;
    // Index 3 scrolls a row to 828 and a column to 450. The returned value serves as the effect's
    // cleanup.
    return afterInteractions(() => list.current?.scrollToOffset({ offset: current * pitch, animated: true }));
  }, [current, pitch]);

  // The row's side padding centres the card that is scrolled to: a window 400 wide leaves (400 -
  // 276) / 2 = 62 on either side. A window narrower than a card gets no padding.
  return (
    <FlatList
      ref={list}
      data={steps}
      keyExtractor={({ key }) => key}
      horizontal={isHorizontal}
      showsHorizontalScrollIndicator={false}
      getItemLayout={(_data, index) => ({ index, length: pitch, offset: index * pitch })}
      snapToInterval={isHorizontal ? pitch : undefined}
      decelerationRate={isHorizontal ? 'fast' : undefined}
      contentContainerStyle={
        isHorizontal ? { paddingHorizontal: Math.max((width - COLUMN_PITCH) / 2, 0) } : styles.column
      }
      style={isHorizontal ? styles.carousel : undefined}
      renderItem={({ item, index }) => (
        <RemoteStepCard
          step={item}
          place={`${index + 1}/${activityCount}`}
          session={session}
          style={isHorizontal ? styles.columnCard : styles.rowCard}
        />
      )}
    />
  );
};

const styles = StyleSheet.create({
  carousel: { flexGrow: 0 },
  column: { paddingVertical: 15, paddingHorizontal: 16 },
  columnCard: { width: CARD.width, height: CARD.height, marginHorizontal: 8 },
  rowCard: { height: CARD.height, marginVertical: 5 },
});
