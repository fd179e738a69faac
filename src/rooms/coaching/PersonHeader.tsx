/*
 * Fills the header bar with one person's picture, name, coach tag and group title. The pair
 * carries only ids, so person and group are looked up in the store, and the header follows when
 * they change there. It stays empty while the person's data is missing, whereas a missing group
 * only leaves its line blank.
 */
import { StyleSheet, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { Tag } from '@/design-system/earlier/Tag';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { BAR_MAX_FONT_MULTIPLIER, useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { getCoachingGroup, getCoachingPerson, isCoachOfUser, type Pair } from './coachingSelectors';

/** The title of a page that belongs to one person. */
export const PersonHeader = ({ pair }: { readonly pair: Pair }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor) ?? Look.color.text;
  const person = useAppSelector((state) => getCoachingPerson(state, pair.personId));
  const group = useAppSelector((state) => getCoachingGroup(state, pair.groupId));
  // A group can stand on both sides. Then a pair with the side 'coaches' gets the tag, and the
  // same two people with 'learners' don't.
  const isCoach = useAppSelector((state) => isCoachOfUser(state, pair));
  // With large fonts the second line gives way, so that the name has the height of the bar to
  // itself.
  const hasRoomForGroup = !useIsLargeFontSizeEnabled();
  // Has to come after the hooks: React needs the same ones in the same order at each render.
  if (!person) return null;
  return (
    <View style={styles.person}>
      <ProfilePictureButton profile={person} size={36} fallbackToAvatar disableAccessibility />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Body
            role="heading"
            aria-level={1}
            type="bold-1"
            numberOfLines={1}
            maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
            style={styles.name}
          >
            {getUserName(person) ?? person.alias}
          </Body>
          {isCoach && (
            <Tag size="small" variant="secondary" color={mainColor}>
              {t('global-user:coaching.tag.coach')}
            </Tag>
          )}
        </View>
        {hasRoomForGroup && (
          <Body type="regular-3" numberOfLines={1} color={Tokens.color.text.neutral.secondary}>
            {group?.title}
          </Body>
        )}
      </View>
    </View>
  );
};

/**
 * The name may shrink, so a long one is cut off and leaves the tag beside it in view.
 */
const styles = StyleSheet.create({
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingEnd: 12 },
  texts: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
