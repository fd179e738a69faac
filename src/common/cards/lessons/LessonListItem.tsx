/*
 * Draws a lesson as a row that opens it on a press and offers its actions on a long press. The row
 * ends in a play icon when it is the next lesson and its lessonActive is not set, and in the
 * progress circle otherwise. The actions sheet is a sibling of the row and lives only while
 * hasMenu is true. As with the wide card, memo helps only when callers keep onPress stable.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { PlayCircleIcon } from '@/design-system/icons/general/PlayCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { ignoreRelease } from '@/platform/userInput/ignoreRelease';
import type { LessonActionsSheetProps } from './LessonActionsSheet';
import { LessonExpiry } from './LessonExpiry';
import { LessonFactsLine } from './LessonFactsLine';
import { LessonImage } from './LessonImage';
import { LessonProgressCircle } from './LessonProgressCircle';
import { useSpokenLesson } from './useSpokenLesson';

/**
 * Imported dynamically, with only the type of its props imported above, so that a list of rows
 * doesn't bring the sheet's code along.
 */
const LessonActionsSheet = lazyExtra<LessonActionsSheetProps>(() => import('./LessonActionsSheet'));

/**
 * Shared with LessonHorizontalCardItem, so a change here reaches the wide cards too.
 */
export interface LessonCardProps {
  readonly lesson: DecoratedLesson;
  /** Absent: the lesson's start page opens. */
  readonly onPress?: (lesson: DecoratedLesson) => void;
  /** What is special about the lesson where it is listed. */
  readonly note?: string;
  /** The one to go on with. */
  readonly isNext?: boolean;
}

/** A lesson as a row. */
export const LessonListItem = memo(({ lesson, note, isNext = false, onPress }: LessonCardProps) => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const label = useSpokenLesson(lesson, note);
  // Each row has its own, and no row renders a sheet before it has been pressed for long.
  const [hasMenu, setHasMenu] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        onPress={() => (onPress ? onPress(lesson) : dispatch(goToStartLesson(lesson._id)))}
        onLongPress={() => {
          // A long press fires while the finger is still down, so its release comes after the
          // sheet has been asked for. This has to be called before that release.
          ignoreRelease();
          setHasMenu(true);
        }}
        style={({ pressed }) => [
          styles.row,
          isNext && [styles.next, { backgroundColor: alpha(mainColor, 0.08) }],
          pressed && styles.pressed,
        ]}
      >
        <LessonImage lesson={lesson} width={64} radius={12} type="tiny" />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {lesson.title}
          </Text>
          {note ? <Text style={styles.note}>{note}</Text> : null}
          <LessonFactsLine lesson={lesson} />
          <LessonExpiry lesson={lesson} />
        </View>
        {isNext && !lesson.lessonActive ? (
          <PlayCircleIcon size={36} weight="fill" color={mainColor} />
        ) : (
          <LessonProgressCircle lesson={lesson} />
        )}
      </Pressable>
      {hasMenu && <LessonActionsSheet lesson={lesson} onClose={() => setHasMenu(false)} />}
    </>
  );
});

/**
 * In the next row the margin of -8 and the padding of 8 cancel out: the tinted background reaches
 * 8 further on both sides, while the cover and the texts stay in line with the other rows.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 8,
    borderRadius: Look.corner.field,
  },
  next: { marginHorizontal: -8, paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  note: { ...Look.type.fact, fontWeight: '600', color: Look.color.hint },
});
