/*
 * Shows a manager the report on one capsule for one group. The stored report is read by group and
 * capsule while a request for the same pair refreshes it, and the state of that request goes to
 * ReportPage, which shows it only as long as there is no lesson to display. The search text lives
 * here because its field sits in the page header while the list it filters lies in the learners'
 * tab.
 */
import { useState } from 'react';
import { goToManagedUserLessonStats, goToStartLesson } from '@/common/navigation/navigationThunks';
import type { GivenScreenProps } from '@/common/navigation/screenParams';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getCertificatesBadgeRulesByLessonId } from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { getManagerLessonReport } from '../managerSelectors';
import { refreshManagedGroupLessonReport } from '../requests/refreshes';
import { LearnerStatusList } from './LearnerStatusList';
import { LessonInfo } from './LessonInfo';
import { ReportLayout } from './ReportLayout';
import { ReportPage } from './ReportPage';

/** How a group did with one capsule. */
export const TeamManagerDistributedLessonStats = ({
  route: {
    params: { groupId, lessonId },
  },
}: GivenScreenProps<'TeamManagementDistributedLessonStats'>) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [searchText, setSearchText] = useState('');
  const report = useAppSelector((state) => getManagerLessonReport(state, groupId, lessonId));
  const certificates = useAppSelector((state) => getCertificatesBadgeRulesByLessonId(state, lessonId));
  // The key joins both ids, as in "g1 l1", so moving to another group or another capsule gives
  // another key.
  const refreshing = useRefreshes(
    'reports',
    `${groupId} ${lessonId}`,
    () => [refreshManagedGroupLessonReport({ userGroupId: groupId, lessonId })],
    // Without a report the page itself says what is wrong.
    report && showRequestFailure,
  );
  // The lesson stands for the whole report: where it is set, the report is too, which is why the
  // render functions below can read report.userStatusData without a check.
  const lesson = report?.lesson;
  return (
    <ReportPage
      title={t('global-user:header.teamDistributedLessonStats')}
      onSearch={setSearchText}
      refreshing={refreshing}
    >
      {lesson && (
        <ReportLayout
          summary={{
            key: 'global',
            title: t('global-user:team.tabs.Global'),
            // Opening leads to the capsule's start page; the page about a single learner goes
            // through tryLesson instead.
            render: () => (
              <LessonInfo
                lesson={lesson}
                learners={report.userStatusData}
                certificates={certificates}
                onOpen={() => dispatch(goToStartLesson(lessonId))}
              />
            ),
          }}
          details={[
            {
              key: 'learners',
              title: t('global-user:team.tabs.Learners'),
              // The list hands back only the learner's id. The capsule and the group come from
              // this page's own parameters, and the learner's page needs all three.
              render: () => (
                <LearnerStatusList
                  learners={report.userStatusData}
                  searchText={searchText}
                  onPress={(userId) => dispatch(goToManagedUserLessonStats(lessonId, userId, groupId))}
                />
              ),
            },
          ]}
        />
      )}
    </ReportPage>
  );
};
