import { Pressable, StyleSheet, Text } from 'react-native';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getScoreboardUserImageUrl } from '@/common/people/ranking/scoreSelectors';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Who made a lesson, where the organisation wants it said. The way to their profile if there is one of them. */
export const LessonAuthor = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isSaid = useAppSelector((state) => Boolean(getDesign(state).displayLessonAuthor));
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  const authors = lesson.authors?.filter(({ alias }) => alias) ?? [];
  const [first] = authors;
  if (!isSaid || !first) return null;
  const names = authors.map(({ alias }) => alias).join(', ');
  return (
    <Pressable
      role={canOpenProfiles && authors.length === 1 ? 'button' : undefined}
      aria-label={`${t('global-user:lessonStart.lessonInfo.authors')}: ${names}`}
      disabled={!canOpenProfiles || authors.length > 1}
      onPress={() => dispatch(pushUserProfilePage({ profileId: first._id }))}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <ProfilePictureButton
        profile={first}
        imageUrl={getScoreboardUserImageUrl(first)}
        size={24}
        fallbackToAvatar
        disableAccessibility
      />
      <Text numberOfLines={1} style={styles.name}>
        {names}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  line: { minHeight: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.6 },
  name: { flexShrink: 1, ...Look.type.hint, fontWeight: '600', color: Look.color.text },
});
