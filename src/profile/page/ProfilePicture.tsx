/*
 * Shows a profile's picture inside a progress ring on a white disc, with an edit button in the
 * corner for those who may change it. The progress comes from the store, worked out for the
 * profile passed in.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/design-system/design/designSelectors';
import { getUserAvatarProgress } from '@/model/user/avatars';
import { useAppSelector } from '@/store/hooks';
import { ProfilePictureButton } from '../avatar/ProfilePictureButton';
import { ProgressRing } from '../avatar/ProgressRing';
import { EditPictureButton } from '../picture/EditPictureButton';
import type { ProfileData } from '../profileTypes';

interface ProfilePictureProps {
  /**
   * May be absent: the progress is then worked out for an empty object, and the picture is told
   * not to fall back to an avatar.
   */
  readonly profile?: ProfileData;
  readonly canEdit: boolean;
}

const SIZE = 136;
/**
 * Taken off on both sides, so the picture is 136 - 2 × 8 = 120 across. It should stay larger than
 * the ring's thickness of 4.
 */
const GAP = 8;

/** Somebody's picture in a ring that fills up towards their next avatar. */
export const ProfilePicture = ({ profile, canEdit }: ProfilePictureProps) => {
  const mainColor = useAppSelector(getMainColor);
  const progress = useAppSelector((state) => getUserAvatarProgress(state, profile ?? {}));
  return (
    <View style={styles.disc}>
      <ProgressRing size={SIZE} thickness={4} percentage={progress} tintColor={mainColor}>
        <ProfilePictureButton
          profile={profile}
          size={SIZE - 2 * GAP}
          fallbackToAvatar={Boolean(profile)}
          disableAccessibility
        />
      </ProgressRing>
      {canEdit && <EditPictureButton profile={profile} style={styles.edit} />}
    </View>
  );
};

const styles = StyleSheet.create({
  disc: { padding: 4, borderRadius: SIZE, backgroundColor: 'white' },
  edit: { position: 'absolute', end: 4, bottom: 4 },
});
