/*
 * Draws the cover in a rounded box and, for a locked lesson, lays a dark veil with a lock over it.
 * The caller sets the width and the ratio, and the height follows from them. The lock is read from
 * the store, so the veil comes and goes without a change of props.
 */
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getLessonLock } from '@/core/model/lesson/lock';
import { getLessonPicture } from '@/core/model/lesson/picture';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { Look } from '@/design-system/tokens/look';

interface LessonImageProps {
  readonly lesson: DecoratedLesson;
  readonly width: number | `${number}%`;
  /**
   * Width divided by height: a width of 88 with the usual 1 gives a square of 88, and a ratio of 2
   * gives a height of 44.
   */
  readonly ratio?: number;
  readonly radius?: number;
  readonly type?: 'mobile' | 'site' | 'tiny';
  /** A pointer rests on what the cover belongs to. */
  readonly isGrown?: boolean;
}

/** A lesson's cover, with a lock while it can't be started. */
export const LessonImage = ({
  lesson,
  width,
  ratio = 1,
  radius = 10,
  type = 'mobile',
  isGrown = false,
}: LessonImageProps) => {
  // Reduced to a boolean so that a new lock object with the same meaning doesn't cause another
  // render.
  const isLocked = useAppSelector((state) => getLessonLock(state, lesson) !== undefined);
  return (
    <View style={[styles.box, { width, aspectRatio: ratio, borderRadius: radius }]}>
      <CachedImage url={getLessonPicture(lesson, type)} style={[styles.picture, isGrown && styles.grown]} />
      {isLocked && (
        <View style={styles.veil}>
          <LockIcon size={24} weight="fill" color="white" />
        </View>
      )}
    </View>
  );
};

/**
 * The hidden overflow rounds the picture's corners and crops it when grown: 88 times 1.08 is about
 * 95, so some 3.5 is cut off on each side.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: Look.color.softLine },
  picture: { width: '100%', height: '100%' },
  grown: { transform: [{ scale: 1.08 }] },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(20, 24, 28, 0.5)',
  },
});
