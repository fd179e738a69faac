/*
 * Shows the skills of a profile under a heading and a short explanation, inside the shared list
 * page. useProfileList gets the refresh and supplies the profile id, with which the skills are
 * then selected from the store. The heading block and the grid are both children of the list page,
 * which is told separately whether there is anything to show.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';
import { refreshUserProfileSkills } from '../profileRefreshes';
import { getProfileSkills } from '../profileSelectors';
import { SkillItem } from '../skills/SkillItem';
import { Grid } from './Grid';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileSkills() {
  const t = useTranslate();
  const { profileId, isOwn, isLoading } = useProfileList(refreshUserProfileSkills);
  // Two columns depend on isDesktop here, whereas the category list asks isLargeScreen, so the two
  // pages need not change layout together.
  const isLarge = useAppSelector(isDesktop);
  // Must be an array, as its length is read directly, and its _id values must differ, since the
  // grid uses them as keys.
  const skills = useAppSelector((state) => getProfileSkills(state, profileId));
  return (
    <ProfileListPage
      title={t(getListTitleKey('skills', isOwn))}
      Icon={MedalIcon}
      isEmpty={!skills.length}
      emptyTextKey="milestones.form.skills.noOptionsFound"
      isLoading={isLoading}
    >
      <View style={styles.head}>
        <Text role="heading" {...{ 'aria-level': 2 }} style={styles.title}>
          {t('global-user:skills.userProfile.subtitle')}
        </Text>
        <Text style={styles.text}>{t('global-user:skills.userProfile.description')}</Text>
      </View>
      <Grid
        items={skills}
        keyOf={({ _id }) => _id}
        columns={isLarge ? 2 : 1}
        renderItem={(skill) => <SkillItem skill={skill} />}
      />
    </ProfileListPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: 6, marginBottom: 20, paddingBottom: 16, borderBottomWidth: 1, borderColor: '#e2e5e9' },
  title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '#272241' },
  text: { fontSize: 15, lineHeight: 21, color: '#535068' },
});
