/*
 * Draws a profile picture inside a progress ring on a white disc, with an edit button over its
 * lower end corner when editing is allowed. The ring's percentage comes from the store, and
 * pressing the picture may open the avatars dialog through a portal. The component keeps no state
 * of its own.
 */
import { StyleSheet, View } from 'react-native';
import { EditPictureButton } from '@/common/content/picture-choice/EditPictureButton';
import { PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { ProfileData } from '@/core/model/records/profiles';
import { getUserAvatarProgress } from '@/core/model/user/avatars';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ProgressRing } from '@/design-system/controls/ProgressRing';

interface ProfilePictureProps {
  readonly profile?: ProfileData;
  readonly isOwn: boolean;
  /**
   * Decided by the parent, which also makes sure that a profile is there.
   */
  readonly canEdit: boolean;
}

const SIZE = 136;
/**
 * Space on each side between the ring's outer edge and the picture: 136 - 2 * 8 leaves a picture
 * of 120.
 */
const GAP = 8;

/** Somebody's picture in a ring that fills up towards their next avatar. Its owner can look at all of them. */
export const ProfilePicture = ({ profile, isOwn, canEdit }: ProfilePictureProps) => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // An empty object stands in until the profile is there, since the hook must run on every render.
  const progress = useAppSelector((state) => getUserAvatarProgress(state, profile ?? {}));
  return (
    <View style={styles.disc}>
      <ProgressRing size={SIZE} thickness={4} percentage={progress} tintColor={mainColor}>
        <ProfilePictureButton
          profile={profile}
          size={SIZE - 2 * GAP}
          fallbackToAvatar={Boolean(profile)}
          disableAccessibility={!isOwn}
          goToProfileOnPress={isOwn}
          onPress={() => dispatch(showPortal(PORTALS.AVATARS_MODAL))}
        />
      </ProgressRing>
      {canEdit && <EditPictureButton profile={profile} style={styles.edit} />}
    </View>
  );
};

/**
 * The padding makes the disc 136 + 2 * 4 = 144 wide. A radius of 136 is more than half of that, so
 * it stays round.
 */
const styles = StyleSheet.create({
  disc: { padding: 4, borderRadius: SIZE, backgroundColor: 'white' },
  edit: { position: 'absolute', end: 4, bottom: 4 },
});
