/*
 * Shows the picture and name of a session's presenter in one pressable line. Where profile pages
 * are enabled a press opens the presenter's profile; elsewhere the line looks the same but has no
 * link role and takes no press.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { pushUserProfilePage } from '@/app/navigation/navigationThunks';
import { areProfilePagesEnabled } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import type { LessonSession } from '@/model/records/tracks';
import { getUserDisplayName } from '@/model/user/names';
import { ProfilePictureButton } from '@/profile/avatar/ProfilePictureButton';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Who leads a session. */
export const LessonSessionPresentersLine = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const canOpen = useAppSelector(areProfilePagesEnabled);
  // Of several presenters just the first is shown. A missing or empty list gives undefined, and
  // then the line is left out.
  const presenter = session.presentersData?.[0];
  if (!presenter) return null;
  return (
    <Pressable
      role={canOpen ? 'link' : undefined}
      disabled={!canOpen}
      onPress={() => dispatch(pushUserProfilePage({ profileId: presenter._id }))}
      style={styles.line}
    >
      <Text style={styles.text}>{t('global-user:lessonsSessions.sessionPresentedByLabel')}</Text>
      <ProfilePictureButton profile={presenter} size={28} fallbackToAvatar disableAccessibility />
      <Text style={[styles.text, styles.name]}>{getUserDisplayName(presenter)}</Text>
    </Pressable>
  );
};

/**
 * The name may shrink, so a long one wraps within the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontSize: 14, lineHeight: 20, color: '#535068' },
  name: { flexShrink: 1, fontWeight: '600', color: '#272241' },
});
