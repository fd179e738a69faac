import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { goToManagedUserLessonStats } from '@/common/navigation/navigationThunks';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { SortAscendingIcon } from '@/design-system/icons/general/SortAscendingIcon';
import { SortDescendingIcon } from '@/design-system/icons/general/SortDescendingIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { COMPLETION_STATUSES, getStatusKey } from '../cards/CompletionStatusTag';
import { FilterChips } from '../cards/FilterChips';
import { usePageListStyle } from '../cards/usePageListStyle';
import { type CompletionStatus, filterLearnerLessons } from '../contentLists';
import { getUserTrackStats } from '../managerSelectors';
import { ReportPage } from '../report/ReportPage';
import { fetchManagedUserStats } from '../requests/learnerRequests';
import { useRefreshes } from '../useRefreshes';
import { LearnerLessonRow } from './LearnerLessonRow';

interface TeamManagerCapsuleListProps {
  readonly route: {
    readonly params: { readonly managedUserId: Id; readonly groupId: Id; readonly trackId: Id };
  };
}

/** The capsules of a track, with how far one learner came with each. */
export const TeamManagerCapsuleList = ({
  route: {
    params: { managedUserId, groupId, trackId },
  },
}: TeamManagerCapsuleListProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const listStyle = usePageListStyle();
  const [searchText, setSearchText] = useState('');
  const [status, setStatus] = useState<CompletionStatus>();
  const [isReversed, setIsReversed] = useState(false);
  const tracks = useAppSelector((state) => getUserTrackStats(state, managedUserId));
  const refreshing = useRefreshes(`${groupId} ${managedUserId}`, () => [
    fetchManagedUserStats({ userGroupId: groupId, userId: managedUserId }),
  ]);
  const track = tracks?.find(({ _trackId }) => _trackId === trackId);
  const lessons = filterLearnerLessons(track?.lessonStats, searchText, status);
  return (
    <ReportPage
      title={track?.trackTitle ?? t('global-user:team.lessonModalTitle')}
      onSearch={setSearchText}
      searchPlaceholder={t('global-user:team.lessonModalPlaceholder')}
      refreshing={refreshing}
    >
      {tracks && (
        <DesktopLayout>
          <FlatList
            data={isReversed ? [...lessons].reverse() : lessons}
            keyExtractor={({ _id }) => _id}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={listStyle}
            ListHeaderComponent={
              <View style={styles.tools}>
                <View style={styles.chips}>
                  <FilterChips
                    items={COMPLETION_STATUSES.map((id) => ({ id, label: t(getStatusKey(id)) }))}
                    active={status}
                    onChange={setStatus}
                  />
                </View>
                <APPLabelButtonDWQ
                  size="small"
                  variant="ghost-default"
                  color={mainColor}
                  LeadingIcon={isReversed ? SortAscendingIcon : SortDescendingIcon}
                  label={t('global-user:team.alphabeticOrder')}
                  onPress={() => setIsReversed(!isReversed)}
                />
              </View>
            }
            ListEmptyComponent={
              <ListMessage
                Icon={TvlCapsuleIcon}
                title={t('global-user:team.tabs.emptyDistributedContentCapsuleList.title')}
              />
            }
            renderItem={({ item }) => (
              <LearnerLessonRow
                lesson={item}
                onPress={() => dispatch(goToManagedUserLessonStats(item._id, managedUserId, groupId))}
              />
            )}
          />
        </DesktopLayout>
      )}
    </ReportPage>
  );
};

const styles = StyleSheet.create({
  tools: { alignItems: 'flex-start', gap: 4 },
  chips: { alignSelf: 'stretch' },
});
