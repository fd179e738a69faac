import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import {
  selectDistributedContentIdsByGroupId,
  selectDistributedContentIdsByUserId,
} from '@/core/model/learner/distributedContent';
import type { Id } from '@/core/model/records/common';
import type { DistributedContentReport } from '@/core/model/records/team';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { RemoveContentModal } from '../cards/RemoveContentModal';
import { ShowMoreButton } from '../cards/ShowMoreButton';
import { TeamCard } from '../cards/TeamCard';
import { filterLearnerLessons } from '../contentLists';
import { fetchUserDistributedContentReport } from '../requests/learnerRequests';
import { LearnerLessonRow } from './LearnerLessonRow';

interface DistributedContentProps {
  readonly groupId: Id;
  readonly userId: Id;
}

/** Asked again whenever something is given or taken back. */
const useReport = ({ groupId, userId }: DistributedContentProps): DistributedContentReport => {
  const dispatch = useAppDispatch();
  const [report, setReport] = useState<DistributedContentReport>({});
  const ofGroup = useAppSelector((state) => selectDistributedContentIdsByGroupId(state, groupId));
  const ofUser = useAppSelector((state) => selectDistributedContentIdsByUserId(state, userId));
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was given changes the answer
  useEffect(() => {
    const request = fetchUserDistributedContentReport({ userGroupId: groupId, userId });
    const subscription = dispatch(request).subscribe({
      next: ({ body }) => setReport(body ?? {}),
      error: captureException,
    });
    return () => subscription.unsubscribe();
  }, [dispatch, groupId, userId, ofGroup, ofUser]);
  return report;
};

const SHOWN_AT_FIRST = 4;
const MOST_WITHOUT_SEARCH = 15;

/** The capsules that managers recommended to a learner, or to the whole group. */
export const DistributedContent = ({ groupId, userId }: DistributedContentProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { individuallyDistributedContent = [], groupDistributedContent = [] } = useReport({
    groupId,
    userId,
  });
  const [chosenKey, setChosenKey] = useState('to-learner');
  const [isExpanded, setIsExpanded] = useState(false);
  const [searchText, setSearchText] = useState('');
  const [lessonToRemove, setLessonToRemove] = useState<Id>();
  const text = (key: string): string => t(`global-user:team.users.distributedContent.${key}`);

  const tabs = [
    { key: 'to-learner', title: text('tabs.to-learner'), lessons: individuallyDistributedContent },
    { key: 'to-group', title: text('tabs.to-group'), lessons: groupDistributedContent },
  ].filter(({ lessons }) => lessons.length > 0);
  const tab = tabs.find(({ key }) => key === chosenKey) ?? tabs[0];
  if (!tab) return null;
  const hasSearch = isExpanded && tab.lessons.length > MOST_WITHOUT_SEARCH;
  const shown = filterLearnerLessons(tab.lessons, hasSearch ? searchText : '');
  const placeholder = t('global-user:team.lessonModalPlaceholder');
  return (
    <TeamCard title={text('title')} subtitle={tabs.length > 1 ? undefined : tab.title}>
      {tabs.length > 1 && <PillTabs tabs={tabs} activeKey={tab.key} onChange={setChosenKey} />}
      {hasSearch && (
        <SearchInput
          size="medium"
          value={searchText}
          onChange={setSearchText}
          onClear={() => setSearchText('')}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
        />
      )}
      {isExpanded && <Text style={styles.count}>{t('global-user:lessonNbr', { count: shown.length })}</Text>}
      {shown.slice(0, isExpanded ? undefined : SHOWN_AT_FIRST).map((lesson) => (
        <LearnerLessonRow
          key={lesson._id}
          lesson={lesson}
          hasSummary
          onPress={() => dispatch(goToStartLesson(lesson._id))}
          action={
            <APPIconButtonDWQ
              size="medium"
              variant="ghost-danger"
              Icon={TrashIcon}
              accessibilityLabel={`${t('global-user:team.deleteContentModal.confirm')}: ${lesson.title}`}
              onPress={() => setLessonToRemove(lesson._id)}
            />
          }
        />
      ))}
      {tab.lessons.length > SHOWN_AT_FIRST && (
        <ShowMoreButton isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
      )}
      {lessonToRemove && (
        <RemoveContentModal
          lessonId={lessonToRemove}
          groupId={groupId}
          userId={tab.key === 'to-learner' ? userId : undefined}
          onClose={() => setLessonToRemove(undefined)}
        />
      )}
    </TeamCard>
  );
};

const styles = StyleSheet.create({ count: { ...Look.type.hint, color: Look.color.hint } });
