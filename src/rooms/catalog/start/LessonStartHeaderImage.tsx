import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { BackButton } from '@/common/page/BackButton';
import { DrawerMenuButton } from '@/common/page/DrawerMenuButton';
import { createElevationStyle } from '@/common/page/elevation';
import { getDesign } from '@/core/context/design/designSelectors';
import { getLessonImage, isBattle } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { LessonActionsMenu } from './LessonActionsMenu';
import { LessonFavoriteButton } from './LessonFavoriteButton';

interface LessonStartHeaderImageProps {
  readonly lesson: DecoratedLesson;
  readonly isLocked: boolean;
  readonly hideBackButton?: boolean;
  /** The menu instead of the way back. */
  readonly showMenuButton?: boolean;
}

const HIGHEST = 345;

export const LessonStartHeaderImage = ({
  lesson,
  isLocked,
  hideBackButton = false,
  showMenuButton = false,
}: LessonStartHeaderImageProps) => {
  const { width } = useWindowDimensions();
  const design = useAppSelector(getDesign);
  return (
    <View style={[styles.band, { height: Math.min(width / 1.6, HIGHEST) }]}>
      <CachedImage url={getLessonImage(lesson, 'site')} style={styles.picture} />
      {isLocked && (
        <View style={styles.veil}>
          <LockIcon size={56} weight="fill" color="white" />
        </View>
      )}
      {!hideBackButton && (
        <View style={[styles.back, createElevationStyle(3)]}>
          {showMenuButton ? <DrawerMenuButton design={design} /> : <BackButton color={Look.color.text} />}
        </View>
      )}
      {isBattle(lesson) && (
        <View style={[styles.battle, { backgroundColor: design.mainColor }]}>
          <TvlBattleIcon size={36} color={design.mainColorText} />
        </View>
      )}
      <View style={[styles.favorite, createElevationStyle(3)]}>
        <LessonFavoriteButton lesson={lesson} />
        <LessonActionsMenu lesson={lesson} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  band: { width: '100%', overflow: 'hidden', backgroundColor: Look.color.softLine },
  picture: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
  battle: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: Look.corner.round,
    paddingTop: 12,
    paddingStart: 12,
  },
  back: { position: 'absolute', top: 10, left: 10, borderRadius: Look.corner.card, backgroundColor: 'white' },
  favorite: {
    position: 'absolute',
    top: 10,
    right: 10,
    flexDirection: 'row',
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
});
