import { StyleSheet, Text, View } from 'react-native';
import { goToDrawerOwnProfile } from '@/common/navigation/navigationThunks';
import { PointsPill } from '@/common/people/avatar/PointsPill';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { DisconnectButton } from '@/common/session/DisconnectButton';
import { isSharedDevice } from '@/core/context/configuration/devices';
import { getDesign } from '@/core/context/design/designSelectors';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { alpha } from '@/design-system/design/colorRules';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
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
  const name = getUserDisplayName(profile);
  const { alias, email, permalink, points } = profile;
  const names = [alias === name ? undefined : alias, permalink].filter(Boolean);
  const line = [styles.line, { color: mainColor }];

  return (
    <View style={[styles.block, { backgroundColor: alpha(mainColor, 0.15) }]}>
      <View style={styles.row}>
        <UserAvatarWithPoints size={AVATAR_SIZE} hideScore isTouchable={false} />
        <View style={styles.texts}>
          <Text
            aria-label={`${t('global-user:profile.userName')} ${name}`}
            style={[styles.name, { color: mainColor }]}
          >
            {name}
          </Text>
          {names.map((text) => (
            <Text key={text} numberOfLines={1} style={line}>
              {text}
            </Text>
          ))}
          <PointsPill points={points} color={mainColor} textColor={mainColorText} style={styles.points} />
        </View>
      </View>
      <View style={styles.actions}>
        {email ? (
          <Text numberOfLines={1} style={line}>
            {email}
          </Text>
        ) : null}
        <APPLabelButtonDWQ
          size="small"
          variant="primary-default"
          color={mainColor}
          LeadingIcon={ArrowRightIcon}
          label={t('global-user:profile.goToProfile')}
          accessibilityLabel={t('global-user:profile.goToProfile')}
          onPress={() => dispatch(goToDrawerOwnProfile())}
        />
      </View>
      {isShared && <DisconnectButton variant="secondary-default" />}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, alignSelf: 'stretch' },
  texts: { flex: 1, gap: 4 },
  name: { fontWeight: 'bold', ...Look.type.text },
  line: Look.type.hint,
  points: { alignSelf: 'flex-start', marginTop: 2 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
    gap: 8,
  },
});
