/*
 * Draws the signed-in user's picture or level avatar, with a ring for the progress and a pill for
 * the points. The data comes from the store; callers choose only sizes, colours and what is left
 * out. The picture is built first, then wrapped in the ring and joined by the pill, and the whole
 * goes into one outer element. That is a button if there is something to do on a press, and
 * otherwise an image with the same label.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getUserAvatarProgress, userAvatar } from '@/core/model/user/avatars';
import { getOwnPlayer } from '@/core/model/user/ownPlayer';
import { getUserProfilePicture } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ProgressRing } from '@/design-system/controls/ProgressRing';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { PointsPill } from './PointsPill';
import { ProfilePictureButton } from './ProfilePictureButton';

interface UserAvatarWithPointsProps {
  readonly size: number;
  /**
   * The thickness of the ring, not its diameter.
   */
  readonly circleSize?: number;
  readonly tintColor?: string;
  readonly backgroundColor?: string;
  readonly hideProgressCircle?: boolean;
  /** The level's picture instead of the user's own. */
  readonly isAvatarImage?: boolean;
  readonly hideScore?: boolean;
  /**
   * Lays the pill over the picture, 30 above the lower edge, instead of below it.
   */
  readonly scoreInsideCircle?: boolean;
  readonly pointsBackgroundColor?: string;
  readonly pointsTextColor?: string;
  /** Instead of showing all levels. */
  readonly onPress?: () => void;
  /** A press shows all levels. */
  readonly withAvatarsModal?: boolean;
  /**
   * When false, nothing can be pressed, even with onPress or withAvatarsModal.
   */
  readonly isTouchable?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/** The signed-in user, in a ring that fills up towards the next level. */
export const UserAvatarWithPoints = ({
  size,
  circleSize = 4,
  tintColor,
  backgroundColor,
  hideProgressCircle = false,
  isAvatarImage = false,
  hideScore = false,
  scoreInsideCircle = false,
  pointsBackgroundColor = 'rgba(255, 255, 255, 0.85)',
  pointsTextColor,
  onPress,
  withAvatarsModal = false,
  isTouchable = true,
  containerStyle,
}: UserAvatarWithPointsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const avatar = useAppSelector(userAvatar);
  const progress = useAppSelector(getUserAvatarProgress);
  const points = useAppSelector(({ userProfile }) => userProfile.points) ?? 0;
  const profile = useAppSelector(getOwnPlayer);

  // A given onPress wins over the modal. With neither this stays undefined, and the outer element
  // becomes a plain View.
  const press = onPress ?? (withAvatarsModal ? () => dispatch(showPortal(PORTALS.AVATARS_MODAL)) : undefined);

  // The ring takes its thickness on both sides: a size of 100 with a ring of 4 leaves 92. The
  // picture keeps that diameter when the ring is hidden.
  const diameter = size - 2 * circleSize;
  // The clipping sits on the box around the avatar, so whatever kind of picture AvatarImage draws
  // is cut to a circle.
  const round = {
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    overflow: 'hidden',
  } as const;
  const name = t(isAvatarImage ? 'global-user:home.avatar' : 'global-user:rankingModes.userProfilePicture');
  // Names the points even where hideScore leaves out the pill, so screen readers hear them in
  // either case.
  const label = `${name}. ${t('global-user:accessibility.text.points', { count: points })}`;

  const hasPicture = Boolean(getUserProfilePicture(profile));
  // Without a picture of their own the user gets the avatar, whatever isAvatarImage says. The
  // picture button is used only to draw here: it stays disabled and hidden from screen readers,
  // and leaves press and label to the outer element.
  const picture =
    hasPicture && !isAvatarImage ? (
      <ProfilePictureButton profile={profile} size={diameter} disableAccessibility />
    ) : (
      <View style={[round, styles.avatar]}>
        <AvatarImage avatar={avatar} style={{ width: diameter, height: diameter }} />
      </View>
    );

  // The user's own picture moves into the pill only while the avatar fills the ring, so it isn't
  // shown twice.
  const content = (
    <>
      {hideProgressCircle ? (
        picture
      ) : (
        <ProgressRing
          size={size}
          thickness={circleSize}
          percentage={progress}
          tintColor={tintColor ?? mainColor}
          trackColor={backgroundColor}
        >
          {picture}
        </ProgressRing>
      )}
      {!hideScore && (
        <PointsPill
          profile={profile}
          showProfilePic={isAvatarImage && hasPicture}
          points={points}
          color={pointsBackgroundColor}
          textColor={pointsTextColor ?? mainColor}
          style={scoreInsideCircle ? styles.pillInside : styles.pillBelow}
        />
      )}
    </>
  );
  return press && isTouchable ? (
    <Pressable role="button" aria-label={label} onPress={press} style={[styles.box, containerStyle]}>
      {content}
    </Pressable>
  ) : (
    <View role="img" aria-label={label} style={[styles.box, containerStyle]}>
      {content}
    </View>
  );
};

/**
 * The pill inside is taken out of the layout and adds no height; the one below adds its own and a
 * gap of 6.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  avatar: { backgroundColor: Look.color.softLine },
  pillInside: { position: 'absolute', bottom: 30 },
  pillBelow: { marginTop: 6 },
});
