/*
 * Shows a profile's achievements in a fixed order: figures, badges, won certificates, skills and
 * category progress, with a block on time spent added on the own profile. All data is read from
 * the store by profile id; nothing is fetched here, so the caller must have set the loading going.
 * Each list is cut to a short preview, and its section gets the count left over plus a press
 * handler that navigates to the full list. An empty list drops its whole section, title included.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  goToUserProfileCategoriesProgressionPage,
  goToUserProfileSkillsPage,
  goToUserUserProfileBadgesPage,
  goToUserUserProfileCertificatesPage,
} from '@/common/navigation/navigationThunks';
import { BadgeGrid } from '@/common/people/badges/BadgeGrid';
import { SkillItem } from '@/common/people/skills/SkillItem';
import { ProfileTimeSpentStats } from '@/common/people/time-spent/ProfileTimeSpentStats';
import type { Id } from '@/core/model/records/common';
import * as selectors from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Grid } from '@/design-system/layout/Grid';
import { useTranslate } from '@/i18n/useTranslate';
import { CategoryProgressionCard } from '../categories/CategoryProgressionCard';
import { getListTitleKey } from '../lists/listTitles';
import { ProfileStatsList } from '../stats/ProfileStatsList';
import { ProfileSection } from './ProfileSection';

export interface ProfileTabProps {
  /**
   * The id of a loaded profile, as selectors and navigation use it. UserProfileRoot passes the
   * `_id` of the profile it found, not the key 'me', which is why ownership has to come separately
   * in `isOwn`.
   */
  readonly profileId: Id;
  /** Stands where the figures would, when they could not be fetched. */
  readonly statsFailure?: ReactNode;
  readonly isOwn: boolean;
  readonly isLarge: boolean;
}

/**
 * The same on both layouts: two columns on a large screen make one row, one column on a small
 * screen makes two.
 */
const SHOWN_SKILLS = 2;

/** What somebody has achieved. */
export const ProgressTab = ({ profileId, statsFailure, isOwn, isLarge }: ProfileTabProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const stats = useAppSelector((state) => selectors.getProfileProgressStats(state, profileId));
  // The last argument is true for somebody else's profile and false for the own one, so the two
  // cases may get different rules. Both the preview and the count left over come from this list;
  // `badges` is only handed along to the grid.
  const badgeRules = useAppSelector((state) =>
    selectors.getProfileBadgeRulesWithoutCertificates(state, profileId, !isOwn),
  );
  const badges = useAppSelector((state) => selectors.getProfileBadgesWithoutCertificates(state, profileId));
  const certificateRules = useAppSelector((state) => selectors.getWonCertificateRules(state, profileId));
  const certificates = useAppSelector((state) => selectors.getProfileCertificates(state, profileId));
  const skills = useAppSelector((state) => selectors.getProfileSkills(state, profileId));
  const categories = useAppSelector((state) => selectors.getProfileCategoryProgressionList(state, profileId));

  // Goes for certificates as well as badges. Together with the columns below it fills two rows: 6
  // in 3 columns, or 4 in 2. With 9 rules on a large screen 6 are shown and 3 remain; with 4 rules
  // the remainder is 4 - 6 = -2, so the section has to cope with zero and negative counts.
  const shownBadges = isLarge ? 6 : 4;
  // Four cards in two columns on a large screen, three below each other on a small one. Keep this
  // in step with the column count given to the grid further down.
  const shownCategories = isLarge ? 4 : 3;
  const badgeColumns = isLarge ? 3 : 2;
  // The conditions compare `length > 0` instead of using the bare length: a bare 0 would be
  // rendered as text outside a Text element, which React Native does not accept.
  return (
    <View style={styles.tab}>
      <ProfileStatsList stats={stats} failure={statsFailure} isOwn={isOwn} isLarge={isLarge} />
      {badgeRules.length > 0 && (
        <ProfileSection
          title={t(getListTitleKey('badges', isOwn))}
          nbrOfRemainingItems={badgeRules.length - shownBadges}
          onShowMorePress={() => dispatch(goToUserUserProfileBadgesPage({ profileId }))}
        >
          <BadgeGrid
            badgeRules={badgeRules.slice(0, shownBadges)}
            badges={badges}
            isOwn={isOwn}
            columns={badgeColumns}
          />
        </ProfileSection>
      )}
      {certificateRules.length > 0 && (
        <ProfileSection
          title={t(getListTitleKey('certificates', isOwn))}
          nbrOfRemainingItems={certificateRules.length - shownBadges}
          onShowMorePress={() => dispatch(goToUserUserProfileCertificatesPage({ profileId }))}
        >
          <BadgeGrid
            badgeRules={certificateRules.slice(0, shownBadges)}
            badges={certificates}
            isOwn={isOwn}
            columns={badgeColumns}
          />
        </ProfileSection>
      )}
      {skills.length > 0 && (
        <ProfileSection
          title={t(getListTitleKey('skills', isOwn))}
          alwaysOffersMore
          nbrOfRemainingItems={skills.length - SHOWN_SKILLS}
          onShowMorePress={() => dispatch(goToUserProfileSkillsPage({ profileId }))}
        >
          <Grid
            items={skills.slice(0, SHOWN_SKILLS)}
            keyOf={({ _id }) => _id}
            columns={isLarge ? 2 : 1}
            renderItem={(skill) => <SkillItem skill={skill} />}
          />
        </ProfileSection>
      )}
      {categories.length > 0 && (
        <ProfileSection
          title={t(getListTitleKey('categories', isOwn))}
          nbrOfRemainingItems={categories.length - shownCategories}
          onShowMorePress={() => dispatch(goToUserProfileCategoriesProgressionPage({ profileId }))}
        >
          <Grid
            items={categories.slice(0, shownCategories)}
            keyOf={({ _categoryId }) => _categoryId}
            columns={isLarge ? 2 : 1}
            renderItem={(progression) => <CategoryProgressionCard progression={progression} />}
          />
        </ProfileSection>
      )}
      {isOwn && <ProfileTimeSpentStats />}
    </View>
  );
};

const styles = StyleSheet.create({ tab: { gap: 24 } });
