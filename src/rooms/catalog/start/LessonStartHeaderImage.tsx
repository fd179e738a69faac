/*
 * Draws the cover band at the top of a lesson's start page and lays signs over it. The same
 * picture address feeds both the background and the sharp image in front. Lock, session signs and
 * battle badge are independent of one another, and each is added only when its condition holds.
 */
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getDesign } from '@/core/context/design/designSelectors';
import { isBattle, isSessionLesson } from '@/core/model/lesson/getters';
import { getLessonPicture } from '@/core/model/lesson/picture';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { ImageBackgroundWrapper } from '@/design-system/media/ImageBackgroundWrapper';
import { Look } from '@/design-system/tokens/look';
import { SessionSigns } from './SessionSigns';

interface LessonStartHeaderImageProps {
  readonly lesson: DecoratedLesson;
  readonly isLocked: boolean;
  /**
   * Set by the parent and merged after the band style. The picture inside takes 100% of it and is
   * contained, so it is never cropped.
   */
  readonly height: number;
}

/** The whole cover, over a blurred copy that fills the band. */
export const LessonStartHeaderImage = ({ lesson, isLocked, height }: LessonStartHeaderImageProps) => {
  const design = useAppSelector(getDesign);
  const url = getLessonPicture(lesson, 'site');
  // Later children are painted over earlier ones. The veil therefore darkens the picture, while
  // the session signs and the battle badge come after it and stay bright on a locked lesson.
  return (
    <ImageBackgroundWrapper imageUrl={url} style={[styles.band, { height }]}>
      <CachedImage url={url} resizeMode="contain" style={styles.picture} />
      {isLocked && (
        <View style={styles.veil}>
          <LockIcon size={56} weight="fill" color="white" />
        </View>
      )}
      {isSessionLesson(lesson) && <SessionSigns lesson={lesson} />}
      {isBattle(lesson) && (
        <View style={[styles.battle, { backgroundColor: design.mainColor }]}>
          <TvlBattleIcon size={36} color={design.mainColorText} />
        </View>
      )}
    </ImageBackgroundWrapper>
  );
};

/**
 * The battle badge sits in the bottom end corner with only its inner corner rounded. Its padding
 * of 12 at the top and start leaves 60 of 72 for the icon: 36 wide and centred, it ends up 24 from
 * the inner edges and 12 from the outer ones.
 */
const styles = StyleSheet.create({
  band: { width: '100%', backgroundColor: Look.color.softLine },
  picture: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
  battle: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: Look.corner.round,
    paddingTop: 12,
    paddingStart: 12,
  },
});
