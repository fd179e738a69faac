/*
 * Shows somebody's content statistics, followed by a short preview of their lessons and of their
 * tips. All data comes from the store by profile id; the component starts no fetch itself. Each
 * preview is cut to the same number of items, and its section leads to a page with the full list.
 * Once all content has been fetched and both lists are empty, a message replaces the whole tab,
 * statistics included.
 */
import { StyleSheet, View } from 'react-native';
import { LessonHorizontalCardItem } from '@/common/cards/lessons/LessonHorizontalCardItem';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { TipCardRow } from '@/common/cards/tips/TipCardRow';
import {
  goToUserProfileLessonsPage,
  goToUserUserProfileTipsPage,
} from '@/common/navigation/navigationThunks';
import { ListMessage } from '@/common/page/messages/ListMessage';
import * as selectors from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { Grid } from '@/design-system/layout/Grid';
import { useTranslate } from '@/i18n/useTranslate';
import { getListTitleKey } from '../lists/listTitles';
import { ProfileStatsList } from '../stats/ProfileStatsList';
import { ProfileSection } from './ProfileSection';
import type { ProfileTabProps } from './ProgressTab';

/**
 * One shared empty list, so that absent tips give the same reference on every render.
 */
const NO_TIPS: readonly never[] = [];

/** What somebody has created for others. */
export const ContentTab = ({ profileId, statsFailure, isOwn, isLarge }: ProfileTabProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const stats = useAppSelector((state) => selectors.getProfileContentStats(state, profileId));
  const lessons = useAppSelector((state) => selectors.getAvailableProfileLessons(state, profileId));
  // The fallback stands outside the selector, which may therefore return undefined while there are
  // no tips for this profile.
  const tips = useAppSelector((state) => selectors.getProfileTips(state, profileId)) ?? NO_TIPS;
  // Looked up by the id that getRightProfileId returns, whereas the other selectors here get
  // profileId as it was passed in.
  const hasFetchedAll = useAppSelector((state) =>
    selectors.hasFetchAllUserContents(state, selectors.getRightProfileId(state, profileId)),
  );
  // Waits for the fetch to end, since empty lists before that don't mean that there is no content.
  // Until then only the statistics show. The return comes after all hooks, as React needs the same
  // hooks on each render.
  if (hasFetchedAll && !lessons.length && !tips.length)
    return (
      <ListMessage
        Icon={TvlCapsuleIcon}
        title={t('global-user:userProfile.noContent.title')}
        text={t('global-user:userProfile.noContent.text')}
      />
    );

  // The remaining count is the length minus this number. With 9 lessons in a large window, 6 show
  // and 3 remain; with 3 on a phone the count is -1, which ProfileSection turns into 0.
  const shown = isLarge ? 6 : 4;
  const LessonItem = isLarge ? LessonHorizontalCardItem : LessonListItem;
  return (
    <View style={styles.tab}>
      <ProfileStatsList stats={stats} failure={statsFailure} isOwn={isOwn} isLarge={isLarge} />
      {lessons.length > 0 && (
        <ProfileSection
          title={t(getListTitleKey('lessons', isOwn))}
          nbrOfRemainingItems={lessons.length - shown}
          onShowMorePress={() => dispatch(goToUserProfileLessonsPage({ profileId }))}
        >
          <Grid
            items={lessons.slice(0, shown)}
            keyOf={({ _id }) => _id}
            columns={isLarge ? 2 : 1}
            renderItem={(lesson) => <LessonItem lesson={lesson} />}
          />
        </ProfileSection>
      )}
      {tips.length > 0 && (
        <ProfileSection
          title={t(getListTitleKey('tips', isOwn))}
          nbrOfRemainingItems={tips.length - shown}
          onShowMorePress={() => dispatch(goToUserUserProfileTipsPage({ profileId }))}
        >
          <TipCardRow tips={tips.slice(0, shown)} />
        </ProfileSection>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ tab: { gap: 24 } });
