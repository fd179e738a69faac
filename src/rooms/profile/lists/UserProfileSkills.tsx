/*
 * Shows a profile's skills under a short heading and description. The hook settles the profile and
 * refreshes it, and the stored skills fill a grid inside the shared frame.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SkillItem } from '@/common/people/skills/SkillItem';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getProfileSkills } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { Grid } from '@/design-system/layout/Grid';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { refreshUserProfileSkills } from '../profileRefreshes';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileSkills() {
  const t = useTranslate();
  const { profileId, isOwn, refreshing } = useProfileList(refreshUserProfileSkills);
  // The columns go by the desktop layout, while the frame's white card goes by `isLargeScreen`. A
  // screen that is large but not desktop thus shows the card with a single column in it.
  const isLarge = useAppSelector(isDesktop);
  const skills = useAppSelector((state) => getProfileSkills(state, profileId));
  // Heading and description are children of the frame like the grid, so they give way together
  // with it to the empty message when there are no skills.
  return (
    <ProfileListPage
      title={t(getListTitleKey('skills', isOwn))}
      Icon={MedalIcon}
      isEmpty={!skills.length}
      emptyTextKey="milestones.form.skills.noOptionsFound"
      refreshing={refreshing}
    >
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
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

/**
 * Only the bottom border has a width, which makes it a line between the introduction and the grid.
 */
const styles = StyleSheet.create({
  head: { gap: 6, marginBottom: 20, paddingBottom: 16, borderBottomWidth: 1, borderColor: Look.color.line },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.hint },
});
