/*
 * Draws one player of a battle with name, picture and points, and slides the whole into a corner
 * on mount. A single animated value drives both the opacity and the shift, so the two cannot drift
 * apart. The side decides the corner, the direction, the delay and the look of the points.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Person } from '@/core/model/records/people';
import { forumName } from '@/core/model/user/names';
import { useAppSelector } from '@/core/store/hooks';
import { Tag } from '@/design-system/earlier/Tag';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { Label } from '@/design-system/typography/Label';
import { useTranslate } from '@/i18n/useTranslate';

/** Somebody's profile, or what a battle knows of them. */
export type Player = Partial<Person>;

interface AnimatedMovingUserProps {
  readonly player: Player;
  /** Absent: nothing to show yet. */
  readonly points?: number;
  /**
   * The left side is the user's own and the right side the opponent's.
   */
  readonly side: 'left' | 'right';
}

/**
 * How far from its corner a player starts, in layout units and whatever the size of the scene.
 */
const DISTANCE = 100;
/** The opponent follows a moment later. */
const DELAYS = { left: 125, right: 325 } as const;

/** A player comes out of the middle into a corner. */
export const AnimatedMovingUser = ({ player, points, side }: AnimatedMovingUserProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // The fallback covers a missing main colour, but the colour of the text on it has none.
  const { mainColor = Look.color.text, mainColorText } = useAppSelector(getDesign);
  const progress = useAnimationValue(0);
  const isOwn = side === 'left';
  // With these values the left player arrives after 125 + 500 = 625 ms and the right one after 825
  // ms. New points do not restart the slide, since they are not among the dependencies. The
  // cleanup stops a slide that is still running when the player is unmounted.
  useEffect(() => {
    const slide = timing(progress, {
      toValue: 1,
      duration: 500,
      delay: DELAYS[side],
      easing: Easing.bezier(0.23, 1, 0.32, 1),
      useNativeDriver: canUseNativeDriver,
      isInteraction: false,
    });
    slide.start();
    return () => slide.stop();
  }, [progress, side]);
  // The left player starts 100 to the right of its place and the right player 100 to the left, so
  // both move outwards to 0.
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [isOwn ? DISTANCE : -DISTANCE, 0],
  });
  // The points are compared with undefined and not tested for truth, because 0 is a score that has
  // to be seen.
  return (
    <Animated.View
      style={[
        styles.player,
        isOwn ? styles.topLeft : styles.bottomRight,
        { opacity: progress, transform: [{ translateX }] },
      ]}
    >
      <Label type={isLarge ? 'bold-1' : 'bold-2'} numberOfLines={1} style={styles.name}>
        {forumName(player)}
      </Label>
      <View style={styles.picture}>
        <ProfilePictureButton
          profile={player}
          size={isLarge ? 136 : 68}
          fallbackToAvatar
          disableAccessibility
        />
      </View>
      {points !== undefined && (
        <Tag
          size="big"
          variant={isOwn ? 'primary' : 'secondary'}
          color={mainColor}
          secondaryColor={mainColorText}
          containerStyle={styles.points}
        >
          {`${points} ${t('global-user:pointShort', { count: points })}`}
        </Tag>
      )}
    </Animated.View>
  );
};

/**
 * The negative margin pulls the points up over the lower edge of the picture.
 */
const styles = StyleSheet.create({
  player: { position: 'absolute', maxWidth: '50%', alignItems: 'center', gap: 8 },
  topLeft: { top: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
  name: { maxWidth: 160 },
  picture: { borderWidth: 3, borderColor: 'white', borderRadius: Look.corner.round },
  points: { marginTop: -20 },
});
