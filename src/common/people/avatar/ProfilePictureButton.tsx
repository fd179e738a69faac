/*
 * Draws a round picture inside a Pressable that opens the person's profile page or, where onPress
 * is given, hands the profile to it. The picture is the first to be had of the given address, the
 * profile's own picture, the avatar if that is allowed, and an icon. A press needs both
 * goToProfileOnPress and an id in the profile; otherwise the same element stays, but disabled and
 * out of the tab order.
 */
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import type { Person } from '@/core/model/records/people';
import { getUserProfilePicture } from '@/core/model/user/profileFields';
import { useAppDispatch } from '@/core/store/hooks';
import { TouchMargin } from '@/design-system/base/TouchMargin';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ProfileAvatarImage } from './ProfileAvatarImage';

interface ProfilePictureButtonProps {
  readonly profile?: Partial<Person>;
  /** Stands before the profile's own picture. */
  readonly imageUrl?: string | null;
  readonly size: number;
  /** Shows the avatar of somebody who has no picture. */
  readonly fallbackToAvatar?: boolean;
  /** Only then can it be pressed. */
  readonly goToProfileOnPress?: boolean;
  /** Instead of opening the profile's page. */
  readonly onPress?: (profile: Partial<Person>) => void;
  /** For places that name the person beside it. */
  readonly disableAccessibility?: boolean;
  readonly style?: StyleProp<ImageStyle>;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Pictures below this size get a margin that takes touches too: one of 24 gets 10 on each side.
 */
const SMALLEST_TARGET = 44;

/** Somebody's round picture, which may lead to their profile. */
export const ProfilePictureButton = ({
  profile,
  imageUrl,
  size,
  fallbackToAvatar = false,
  goToProfileOnPress = false,
  onPress,
  disableAccessibility = false,
  style,
  containerStyle,
}: ProfilePictureButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const url = imageUrl || getUserProfilePicture(profile);
  // Where a record carries both ids, _userId wins.
  const profileId = profile?._userId ?? profile?._id;
  // Giving onPress alone enables nothing.
  const isDisabled = !goToProfileOnPress || !profileId;
  const round = { width: size, height: size, maxWidth: size, maxHeight: size, borderRadius: size / 2 };
  // The caller's style comes last and can override the round shape.
  const box = [styles.picture, round, style];

  // Runs only while the button is enabled, so there is an id for the page to open.
  const press = (): void => {
    if (onPress && profile) onPress(profile);
    else dispatch(pushUserProfilePage({ profileId }));
  };

  const renderPicture = () => {
    if (url) return <CachedImage url={url} style={box} />;
    if (fallbackToAvatar) return <ProfileAvatarImage profile={profile} style={box} />;
    return (
      <View style={[box as StyleProp<ViewStyle>, styles.placeholder]}>
        <UserIcon size={size * 0.6} color={Look.color.text} weight="fill" />
      </View>
    );
  };

  // With disableAccessibility the element loses its role, label and tab stop, yet a finger can
  // still press it where it is enabled.
  return (
    <Pressable
      disabled={isDisabled}
      onPress={press}
      role={disableAccessibility ? undefined : 'button'}
      aria-label={disableAccessibility ? undefined : t('global-user:rankingModes.userProfilePicture')}
      aria-disabled={isDisabled}
      aria-hidden={disableAccessibility}
      tabIndex={disableAccessibility || isDisabled ? -1 : 0}
      style={[styles.row, containerStyle]}
    >
      {!isDisabled && <TouchMargin size={(SMALLEST_TARGET - size) / 2} />}
      {renderPicture()}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  picture: { overflow: 'hidden', backgroundColor: Look.color.softLine },
  placeholder: { alignItems: 'center', justifyContent: 'center' },
});
