/*
 * Heads the side menu with the signed-in user: avatar, names and points in one pressable area that
 * leads to the own profile. Profile, design and kind of device come from the store, and a press
 * dispatches a navigation thunk. On a shared device a sign-out button follows, outside the
 * pressable area, so that pressing it does not open the profile as well.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToDrawerOwnProfile } from '@/common/navigation/navigationThunks';
import { PointsPill } from '@/common/people/avatar/PointsPill';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { DisconnectButton } from '@/common/session/DisconnectButton';
import { isSharedDevice } from '@/core/context/configuration/devices';
import { getDesign } from '@/core/context/design/designSelectors';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const AVATAR_SIZE = 96;

/** Who is signed in. */
export const MenuProfileBlock = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({ userProfile }) => userProfile);
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isShared = useAppSelector(isSharedDevice);
  // Serves as the heading, as the start of the spoken label, and as the text that the smaller
  // lines below must not repeat.
  const name = getUserDisplayName(profile);
  const { alias, email, permalink, points } = profile;
  // The further names, each once, without empty ones and without the heading. With the heading
  // 'Ace', alias 'Ace', permalink 'ace-1' and no email, only 'ace-1' is left. Each text is also
  // the React key of its line, so duplicates have to go before the list is drawn.
  const names = [...new Set([alias, permalink, email])].filter((text) => text && text !== name);
  // One style for all the lines, as they differ in nothing but their text.
  const line = [styles.line, { color: mainColor }];

  return (
    <View style={[styles.block, { backgroundColor: alpha(mainColor, 0.15) }]}>
      <Pressable
        role="link"
        aria-label={`${name}, ${t('global-user:profile.goToProfile')}`}
        onPress={() => dispatch(goToDrawerOwnProfile())}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <UserAvatarWithPoints size={AVATAR_SIZE} hideScore isTouchable={false} />
        <View style={styles.texts}>
          <Text style={[styles.name, { color: mainColor }]}>{name}</Text>
          {names.map((text) => (
            <Text key={text} numberOfLines={1} style={line}>
              {text}
            </Text>
          ))}
          <PointsPill points={points} color={mainColor} textColor={mainColorText} style={styles.points} />
          <View style={styles.way}>
            <Text style={[styles.wayText, { color: mainColor }]}>{t('global-user:profile.goToProfile')}</Text>
            <CaretRightIcon size={16} color={mainColor} />
          </View>
        </View>
      </Pressable>
      {isShared && (
        <DisconnectButton variant="secondary-default" containerStyle={styles.out} btnStyle={styles.outBox} />
      )}
    </View>
  );
};

/**
 * The texts take the width that the avatar leaves, which is what lets a long email be cut to one
 * line instead of widening the row.
 */
const styles = StyleSheet.create({
  block: { padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  out: { alignSelf: 'stretch' },
  outBox: { width: '100%' },
  texts: { flex: 1, gap: 4 },
  name: { fontWeight: 'bold', ...Look.type.text },
  line: Look.type.hint,
  points: { alignSelf: 'flex-start', marginTop: 2 },
  pressed: { opacity: 0.6 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 2, marginTop: 2 },
  wayText: { ...Look.type.hint, fontWeight: '600' },
});
