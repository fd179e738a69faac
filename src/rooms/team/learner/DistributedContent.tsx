/*
 * Fetches a report of the lessons given to one learner and to the learner's group, and shows them
 * in a card with up to two tabs. The card lists the first few, and a modal lists the current tab
 * in full with a search. Both are drawn by the same helpers and share the chosen tab, so a change
 * in the modal is still there after closing it. Removing a lesson goes through a second modal; the
 * report is fetched again when the distributed ids in the store change, not by a callback from
 * that modal.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import {
  selectDistributedContentIdsByGroupId,
  selectDistributedContentIdsByUserId,
} from '@/core/model/learner/distributedContent';
import type { Id } from '@/core/model/records/common';
import type { DistributedContentReport, LearnerLesson } from '@/core/model/records/team';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { LessonsModal } from '../cards/LessonsModal';
import { RemoveContentModal } from '../cards/RemoveContentModal';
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
  // Starts empty, which leaves both lists at their defaults and the card hidden until an answer
  // brings lessons.
  const [report, setReport] = useState<DistributedContentReport>({});
  // This and the next selection are not read in the effect. They serve as dependencies, so a new
  // reference from either selector starts a new request.
  const ofGroup = useAppSelector((state) => selectDistributedContentIdsByGroupId(state, groupId));
  const ofUser = useAppSelector((state) => selectDistributedContentIdsByUserId(state, userId));
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was given changes the answer
  useEffect(() => {
    const request = fetchUserDistributedContentReport({ userGroupId: groupId, userId });
    const subscription = dispatch(request).subscribe({
      // An answer without a body empties the report instead of keeping the former one. After a
      // failure the former report stays, as the error is just passed on for reporting.
      next: ({ body }) => setReport(body ?? {}),
      error: captureException,
    });
    // Ends the subscription before the next request starts or when the card goes away, so a late
    // answer for a former learner cannot overwrite the report of the current one.
    return () => subscription.unsubscribe();
  }, [dispatch, groupId, userId, ofGroup, ofUser]);
  return report;
};

/**
 * Limit for the card, not for the modal. It also decides about the button for more: with 2 lessons
 * for the learner and 6 for the group the button shows on both tabs, since the modal lets the
 * manager switch between them.
 */
const SHOWN_AT_FIRST = 4;

/** The capsules that managers recommended to a learner, or to the whole group. */
export const DistributedContent = ({ groupId, userId }: DistributedContentProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { individuallyDistributedContent = [], groupDistributedContent = [] } = useReport({
    groupId,
    userId,
  });
  // A wish rather than a fact: the tab with this key may be missing, which is settled where the
  // tab is looked up.
  const [chosenKey, setChosenKey] = useState('to-learner');
  const [areAllShown, setAreAllShown] = useState(false);
  // Holds the id of the lesson whose removal is being confirmed; undefined keeps that modal
  // closed. The open tab decides the scope: the user id is passed along on the learner's tab and
  // left out on the group's.
  const [lessonToRemove, setLessonToRemove] = useState<Id>();
  const text = (key: string): string => t(`global-user:team.users.distributedContent.${key}`);

  // Lists without lessons drop out, so a tab that is shown has at least one lesson.
  const tabs = [
    { key: 'to-learner', title: text('tabs.to-learner'), lessons: individuallyDistributedContent },
    { key: 'to-group', title: text('tabs.to-group'), lessons: groupDistributedContent },
  ].filter(({ lessons }) => lessons.length > 0);
  // Falls back to the first tab that is left. If the learner's last own lesson is taken back while
  // that tab is open, the group's tab takes over without touching the state.
  const tab = tabs.find(({ key }) => key === chosenKey) ?? tabs[0];
  if (!tab) return null;
  // With a single list there are no pills to name it, so its title moves to the subtitle.
  const subtitle = tabs.length > 1 ? undefined : tab.title;
  const closeAll = (): void => setAreAllShown(false);

  const renderTabs = () =>
    tabs.length > 1 && <PillTabs tabs={tabs} activeKey={tab.key} onChange={setChosenKey} />;
  // Used for the card as well as for the modal's list. The key matters in the card, where the rows
  // come from a map; FlatList takes its keys from keyExtractor.
  const renderLesson = (lesson: LearnerLesson) => (
    <LearnerLessonRow
      key={lesson._id}
      lesson={lesson}
      hasSummary
      onPress={() => {
        // Closes the full list before leaving, so that the modal does not remain open over the
        // lesson or on the way back.
        closeAll();
        dispatch(goToStartLesson(lesson._id));
      }}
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
  );
  return (
    <TeamCard
      title={text('title')}
      subtitle={subtitle}
      onShowMorePress={
        tabs.some(({ lessons }) => lessons.length > SHOWN_AT_FIRST) ? () => setAreAllShown(true) : undefined
      }
    >
      {renderTabs()}
      {filterLearnerLessons(tab.lessons, '').slice(0, SHOWN_AT_FIRST).map(renderLesson)}
      {areAllShown && (
        <LessonsModal title={text('title')} subtitle={subtitle} count={tab.lessons.length} onClose={closeAll}>
          {(searchText) => (
            <>
              {renderTabs()}
              <Text style={styles.count}>{t('global-user:lessonNbr', { count: tab.lessons.length })}</Text>
              <FlatList
                data={filterLearnerLessons(tab.lessons, searchText)}
                keyExtractor={({ _id }) => _id}
                keyboardShouldPersistTaps="handled"
                renderItem={({ item }) => renderLesson(item)}
              />
            </>
          )}
        </LessonsModal>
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
