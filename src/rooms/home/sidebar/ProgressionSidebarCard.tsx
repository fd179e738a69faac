/*
 * Shows the learner's avatar, name and points, then a short list of their progress by category.
 * Everything is read from the store for the current user, and both buttons lead to the same
 * profile page. A learner with no progression gets the upper part alone, without a title over an
 * empty list.
 */
import { StyleSheet, Text, View } from 'react-native';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { getDesign } from '@/core/context/design/designSelectors';
import { getCategoryBadgeLevelLabelKey } from '@/core/model/category/categoryProgression';
import { getProfileCategoryProgressionList } from '@/core/model/user/profileSelectors';
import { getDisplayName } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { alpha } from '@/design-system/design/colorRules';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BadgeCategoryProgressionBar } from '@/rooms/profile/categories/BadgeCategoryProgressionBar';
import { SidebarCard } from './SidebarCard';

/**
 * Stands for the current user in place of an id. The selector and the profile page get the same
 * value, so the list here and the page it opens are about the same person.
 */
const OWN = 'me';
/**
 * The most categories listed here. With seven the first four are shown, in the selector's order,
 * and the button below leads to the rest.
 */
const SHOWN = 4;

/** The learner, and how far they have come. */
export const ProgressionSidebarCard = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const name = useAppSelector(getDisplayName);
  // May be empty, which hides the whole progress section, its button included.
  const progressions = useAppSelector((state) => getProfileCategoryProgressionList(state, OWN));
  // Shared by the name and the button under the list, so the profile stays reachable through the
  // name when there is no progress to show.
  const openProfile = () => dispatch(pushUserProfilePage({ profileId: OWN }));
  // Each row is a single element for screen readers, read as the category's name followed by its
  // level. The bar's own label is hidden, so the level is told in words by that label alone.
  return (
    <SidebarCard>
      <View style={styles.person}>
        <UserAvatarWithPoints
          size={150}
          isAvatarImage
          withAvatarsModal
          pointsBackgroundColor={mainColor}
          pointsTextColor={mainColorText}
        />
        <RoundedButton
          text={name}
          textColor={Look.color.text}
          bgColor="white"
          btnStyle={styles.name}
          textStyle={styles.nameText}
          onPress={openProfile}
        />
      </View>
      {progressions.length > 0 && (
        <View style={styles.progress}>
          <TitleWithShowMore title={t('global-user:progress.myProgressionSectionTitle')} color={mainColor} />
          {progressions.slice(0, SHOWN).map((progression) => (
            <View
              key={progression._categoryId}
              accessible
              aria-label={`${progression.category.name}, ${t(getCategoryBadgeLevelLabelKey(progression))}`}
              style={styles.row}
            >
              <Text numberOfLines={2} style={styles.category}>
                {progression.category.name}
              </Text>
              <View style={styles.bar}>
                <BadgeCategoryProgressionBar categoryProgression={progression} hideLabel />
              </View>
            </View>
          ))}
          <RoundedButton
            text={t('global-user:seeMyProgress')}
            textColor={Look.color.text}
            bgColor={alpha(mainColor, 0.1)}
            btnStyle={styles.more}
            onPress={openProfile}
          />
        </View>
      )}
    </SidebarCard>
  );
};

/**
 * Name and bar each take half of a row, which lines the bars up whatever the length of the names.
 * A name may run to two lines, so the row has a least height instead of a fixed one.
 */
const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: 14 },
  name: { minWidth: 225, height: 46, paddingHorizontal: 25, borderWidth: 1, borderColor: Look.color.line },
  nameText: { ...Look.type.text, fontWeight: 'bold' },
  progress: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 28 },
  category: { flex: 1, ...Look.type.text, color: Look.color.text },
  bar: { flex: 1 },
  more: { width: '100%', height: 46, marginTop: 4 },
});
