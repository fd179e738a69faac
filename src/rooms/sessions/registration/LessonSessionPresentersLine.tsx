/*
 * Shows a line with the picture and name of the session's presenter, which leads to their profile
 * where profile pages are enabled.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { areProfilePagesEnabled } from '@/core/context/design/designSelectors';
import type { LessonSession } from '@/core/model/records/tracks';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Who leads a session. */
export const LessonSessionPresentersLine = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // When off, the line looks the same but is disabled and has no link role, so it isn't announced
  // as something to open.
  const canOpen = useAppSelector(areProfilePagesEnabled);
  // Only the first presenter is named, even if there are more. Missing data and an empty list both
  // end in no line at all.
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
 * The minimum height leaves room for a finger, as the picture is only 28 high. The name may
 * shrink, so a long one wraps instead of running out of the row.
 */
const styles = StyleSheet.create({
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { ...Look.type.hint, color: Look.color.hint },
  name: { flexShrink: 1, fontWeight: '600', color: Look.color.text },
});
