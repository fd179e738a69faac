/*
 * Finds the avatar for a profile in the store and leaves the drawing to AvatarImage, so that
 * callers need to know only the person.
 */
import type { ImageStyle, StyleProp } from 'react-native';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import type { Person } from '@/core/model/records/people';
import { getUserAvatar } from '@/core/model/user/avatars';
import { useAppSelector } from '@/core/store/hooks';

interface ProfileAvatarImageProps {
  /** Without one, the signed-in user. */
  readonly profile?: Partial<Person>;
  readonly style?: StyleProp<ImageStyle>;
}

/** The avatar that somebody's points have reached. */
export const ProfileAvatarImage = ({ profile, style }: ProfileAvatarImageProps) => {
  // The selector uses the profile of this render, so another profile brings another avatar.
  const avatar = useAppSelector((state) => getUserAvatar(state, profile));
  return <AvatarImage avatar={avatar} style={style} />;
};
