/*
 * Shows one learner's lessons of a single track as a full page, found by the ids in the route's
 * params. The request for the learner's statistics fills the store, getUserTrackStats reads the
 * tracks from there, and the one with the route's trackId goes to LearnerTrackLessons. The search
 * text is kept here because the field belongs to ReportPage while the filtering happens in the
 * list.
 */
import { useState } from 'react';
import { replace } from '@/common/navigation/navigationService';
import { TEAM_MANAGEMENT_STACK_ROUTES as ROUTES } from '@/common/navigation/routes';
import type { GivenScreenProps } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { useRefreshes } from '@/common/page/useRefreshes';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { PAGE_LIST_PADDING, usePageListStyle } from '../cards/usePageListStyle';
import { getUserTrackStats } from '../managerSelectors';
import { ReportPage } from '../report/ReportPage';
import { fetchManagedUserStats } from '../requests/learnerRequests';
import { LearnerTrackLessons } from './LearnerTrackLessons';

/** The capsules of a track as a page. */
export const TeamManagerCapsuleList = ({
  route: {
    params: { managedUserId, groupId, trackId },
  },
}: GivenScreenProps<'TeamManagementLessonList'>) => {
  const t = useTranslate();
  const listStyle = usePageListStyle();
  const [searchText, setSearchText] = useState('');
  // Undefined as long as the store holds no statistics of this learner. The list is then left out,
  // so it can't claim that there are no lessons.
  const tracks = useAppSelector((state) => getUserTrackStats(state, managedUserId));
  const refreshing = useRefreshes('reports', `${groupId} ${managedUserId}`, () => [
    fetchManagedUserStats({ userGroupId: groupId, userId: managedUserId }),
  ]);
  // May find nothing even among loaded tracks. The title then falls back to the general one and
  // the list gets an undefined track.
  const track = tracks?.find(({ _trackId }) => _trackId === trackId);
  return (
    <ReportPage
      title={track?.trackTitle ?? t('global-user:team.lessonModalTitle')}
      onSearch={setSearchText}
      searchPlaceholder={t('global-user:team.lessonModalPlaceholder')}
      refreshing={refreshing}
    >
      {tracks && (
        <DesktopLayout>
          <LearnerTrackLessons
            track={track}
            searchText={searchText}
            // Whoever goes back from there is done with the list: the learner's report comes.
            onOpen={(lessonId) => replace(ROUTES.UserLessonStats, { lessonId, managedUserId, groupId })}
            contentContainerStyle={listStyle}
            edge={PAGE_LIST_PADDING}
          />
        </DesktopLayout>
      )}
    </ReportPage>
  );
};
