/*
 * Draws the coloured banner that greets the learner with avatar, name, points and an optional
 * message. Everything comes from the store, so it redraws when the profile or the design changes,
 * and pressing the avatar dispatches the way to the learner's own profile.
 */
import { StyleSheet, Text, View } from 'react-native';
import { goToDrawerOwnProfile } from '@/app/navigation/navigationThunks';
import { getDesign } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { userNextAvatar } from '@/model/user/avatars';
import { getUserDisplayName } from '@/model/user/names';
import { UserAvatarWithPoints } from '@/profile/avatar/UserAvatarWithPoints';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The learner, and how far it is to the next level. */
export const HomeGreeting = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText, message } = useAppSelector(getDesign);
  const profile = useAppSelector(({ userProfile }) => userProfile);
  // May be empty, in which case the part about remaining points is left out.
  const next = useAppSelector(userNextAvatar);
  // A profile without points counts as 0, which keeps the subtraction below a number: with 120
  // points and the next avatar at 200, the text says 80 remain.
  const points = profile.points ?? 0;
  // The message is chosen with a ternary because an empty string left directly in a View, outside
  // a Text, is an error in React Native.
  return (
    <View style={[styles.banner, { backgroundColor: mainColor }]}>
      <UserAvatarWithPoints
        size={78}
        hideScore
        tintColor={mainColorText}
        backgroundColor="rgba(255, 255, 255, 0.28)"
        onPress={() => dispatch(goToDrawerOwnProfile())}
      />
      <View style={styles.texts}>
        <Text
          role="heading"
          {...{ 'aria-level': 1 }}
          numberOfLines={1}
          style={[styles.name, { color: mainColorText }]}
        >
          {getUserDisplayName(profile)}
        </Text>
        <Text style={[styles.text, { color: mainColorText }]}>
          {t('global-user:pointsWithCount', { count: points })}
          {next
            ? ` · ${t('global-user:lesson.finish.remainingPointsSmall', { count: next.points - points })}`
            : ''}
        </Text>
        {message ? (
          <Text numberOfLines={2} style={[styles.text, styles.message, { color: mainColorText }]}>
            {message}
          </Text>
        ) : null}
      </View>
    </View>
  );
};

/**
 * flex: 1 gives the texts the width left beside the avatar, so a long name is cut to its one line
 * and does not push past the edge.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingVertical: 22 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 21, fontWeight: 'bold' },
  text: { fontSize: 14, lineHeight: 20 },
  message: { opacity: 0.85 },
});
