/*
 * Shows a manager how one learner did with one capsule, pieced together from several parts of the
 * store that may each be missing. One call to useRefreshes covers all the requests, so loading and
 * failure are known for the set and not for a single answer. The page opens as soon as the stats
 * or the group's report is there, and each section then decides whether it has enough to show or
 * must wait. The ranking card leads on to the page with the full ranking.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { goToTeamManagementLessonRanking } from '@/common/navigation/navigationThunks';
import type { GivenScreenProps } from '@/common/navigation/screenParams';
import { DESKTOP_CONTAINER_PADDING } from '@/common/page/desktopLayout';
import { useRefreshes } from '@/common/page/useRefreshes';
import { scoreByCapsule } from '@/common/people/ranking/scoreSelectors';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fetchRankingOnCapsule } from '@/core/learner-api/lessons/requests';
import { isBattle, isRankingActive } from '@/core/model/lesson/getters';
import { getLessonFromId, getUserLessonActivesOnLesson } from '@/core/model/lesson/sources';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { getLearnerId } from '../learnerId';
import { getManagedUser, getManagedUserLessonStats, getManagerLessonReport } from '../managerSelectors';
import {
  fetchManagedUserLastActiveLessons,
  fetchManagedUserLessonStats,
  fetchSingleManagedUser,
} from '../requests/learnerRequests';
import { refreshManagedGroupLessonReport } from '../requests/refreshes';
import { AttemptsCard } from './AttemptsCard';
import { BattleStatsCard, LearnerLessonCard } from './LearnerLessonCards';
import { LearnerRankingCard } from './LearnerRankingCard';
import { LessonInfo } from './LessonInfo';
import { ReportLayout } from './ReportLayout';
import { ReportPage, ReportWaiting } from './ReportPage';
import { tryLesson } from './tryLesson';

/** How one learner did with one capsule. */
export const TeamManagerUserLessonStats = ({
  route: {
    params: { lessonId, managedUserId, groupId },
  },
}: GivenScreenProps<'TeamManagementUserLessonStats'>) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isDesktop);
  const report = useAppSelector((state) => getManagerLessonReport(state, groupId, lessonId));
  const stats = useAppSelector((state) => getManagedUserLessonStats(state, managedUserId, lessonId));
  // Besides giving the learner's name and details, this decides whether the learner has to be
  // fetched on their own below.
  const known = useAppSelector((state) => getManagedUser(state, groupId, managedUserId));
  const attempts = useAppSelector((state) => getUserLessonActivesOnLesson(state, lessonId, managedUserId));
  // The empty list lets the search for the learner's entry run before any ranking is stored.
  const ranking = useAppSelector((state) => scoreByCapsule(state, lessonId)) ?? [];
  const refreshing = useRefreshes('reports', `${groupId} ${managedUserId} ${lessonId}`, () => [
    fetchManagedUserLastActiveLessons({ userId: managedUserId, lessonId }),
    refreshManagedGroupLessonReport({ userGroupId: groupId, lessonId }),
    fetchManagedUserLessonStats({ userId: managedUserId, lessonId }),
    fetchRankingOnCapsule(lessonId),
    // A link leads here before the group's list was ever fetched.
    ...(known ? [] : [fetchSingleManagedUser({ userGroupId: groupId, userId: managedUserId })]),
  ]);
  const learners = report?.userStatusData;
  // One answer that failed keeps nothing of the others back.
  const ownLesson = useAppSelector((state) => getLessonFromId(state, lessonId));
  // The group's report comes first. The lesson found by id steps in when the report is missing, so
  // the summary can still show the capsule.
  const lesson = report?.lesson ?? ownLesson;
  // This tells "there is nothing" from "it has not come": once it is true, missing stats mean that
  // the learner has none.
  const hasAllAnswers = !refreshing.isLoading && !refreshing.hasFailed;
  // The first value that is not null or undefined counts. With neither stats nor report this is
  // false during loading or after a failure, and ReportPage shows its waiting state; once every
  // answer is in, it is true and the page opens even with nothing to tell.
  const isKnown = stats ?? report ?? hasAllAnswers;
  // The learner from the group's list is preferred, then the matching row of the report. Both can
  // be missing, so the user may be undefined in the cards.
  const user = known ?? learners?.find((learner) => getLearnerId(learner) === managedUserId);
  // A learner without an entry has no place to show, and the ranking card is left out.
  const entry = ranking.find(({ _userId }) => _userId === managedUserId);

  return (
    <ReportPage title={t('global-user:team.capsuleResults')} refreshing={refreshing}>
      {isKnown && (
        <ReportLayout
          hasDetailsFirst
          summary={{
            key: 'Capsule',
            title: t('global-user:team.tabs.Capsule'),
            // A lesson without learners still shows, with the waiting state handed over for the
            // part that needs them. Without a lesson the waiting state takes the whole tab.
            render: () =>
              lesson ? (
                <LessonInfo
                  lesson={lesson}
                  learners={learners}
                  waiting={<ReportWaiting {...refreshing} />}
                  certificates={stats?.certificates}
                  onOpen={() => dispatch(tryLesson(lessonId))}
                />
              ) : (
                <ReportWaiting {...refreshing} />
              ),
          }}
          details={[
            {
              key: 'Learner',
              title: t('global-user:team.tabs.Learner'),
              hasCards: true,
              // Stored stats show during a refresh too. Without them the learner's card waits
              // until all answers are in, and then appears with undefined stats. The attempts come
              // from another selector and do not wait for the rest.
              render: () => (
                <ScrollView contentContainerStyle={[styles.cards, isWide && styles.wide]}>
                  {stats || hasAllAnswers ? (
                    <LearnerLessonCard user={user} stats={stats?.lessonStats} />
                  ) : (
                    <ReportWaiting {...refreshing} />
                  )}
                  <AttemptsCard lessonId={lessonId} attempts={attempts} />
                  {isBattle(lesson) && <BattleStatsCard stats={stats?.battleStats} />}
                  {entry && isRankingActive({ lesson, design }) && (
                    <LearnerRankingCard
                      user={user}
                      entry={entry}
                      ranking={ranking}
                      onOpen={() =>
                        dispatch(goToTeamManagementLessonRanking(lessonId, managedUserId, groupId))
                      }
                    />
                  )}
                </ScrollView>
              ),
            },
          ]}
        />
      )}
    </ReportPage>
  );
};

/**
 * On wide screens paddingVertical replaces the general padding at the top, but the more specific
 * paddingBottom still wins, so 32 remains below the cards.
 */
const styles = StyleSheet.create({
  cards: { gap: 12, padding: 16, paddingBottom: 32 },
  // In line with the sidebar, with room for the shadows.
  wide: { paddingVertical: DESKTOP_CONTAINER_PADDING, paddingHorizontal: 2 },
});
