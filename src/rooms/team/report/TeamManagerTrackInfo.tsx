/*
 * Shows a manager how a group did with one track, in a summary and two detail tabs, one for
 * learners and one for capsules. All of it comes from a single stored report, which one request
 * refreshes; until that report holds a track, ReportPage shows the state of the request instead.
 * One search text serves both tabs, so what is typed over one of them filters the other as well.
 */
import { useState } from 'react';
import { goToTeamUserStats, goToTrack } from '@/common/navigation/navigationThunks';
import type { GivenScreenProps } from '@/common/navigation/screenParams';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getTrackValidationLabel } from '@/core/learner-api/display/trackDisplay';
import type { LearnerStatus } from '@/core/model/records/team';
import { getTrackById } from '@/core/model/track/learnerTracks';
import { getTrackImage } from '@/core/model/track/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Tag } from '@/design-system/earlier/Tag';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { Look } from '@/design-system/tokens/look';
import { getPercentage } from '@/helpers/numberHelpers';
import { humanizeDuration } from '@/i18n/durations';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS } from '../cards/FigureCard';
import { getCompletionStatus } from '../contentLists';
import { getManagerTrackReport } from '../managerSelectors';
import { refreshManagedGroupTrackReport } from '../requests/refreshes';
import { ContentInfo } from './ContentInfo';
import { LearnerStatusList } from './LearnerStatusList';
import { ReportLayout } from './ReportLayout';
import { ReportPage } from './ReportPage';
import { TrackReportCapsules } from './TrackReportCapsules';

/** How a group did with one track. */
export const TeamManagerTrackInfo = ({
  route: {
    params: { groupId, trackId },
  },
}: GivenScreenProps<'TeamManagementTrackList'>) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const [searchText, setSearchText] = useState('');
  const report = useAppSelector((state) => getManagerTrackReport(state, groupId, trackId));
  // The manager may follow a group's track without it being found here by its id. The button's
  // action is then left out, although the report itself still shows. Reducing the track to a
  // boolean keeps this component from rendering again when only the track's content changes.
  const canOpen = useAppSelector((state) => Boolean(getTrackById(state, trackId)));
  // The key and the request are built from the same two ids and must stay in step, or a change of
  // track could leave the former key in place.
  const refreshing = useRefreshes(
    'reports',
    `${groupId} ${trackId}`,
    () => [refreshManagedGroupTrackReport({ userGroupId: groupId, trackId })],
    // Without a report the page itself says what is wrong.
    report && showRequestFailure,
  );
  // Without a report the empty object lets this line run. The lessons fall back to an empty list
  // because their length is read below, while the track stays undefined and holds back the whole
  // layout.
  const { track, lessons = [], userStats } = report ?? {};
  // The count lets the translation choose between singular and plural. The totals are called
  // without one.
  const fact = (key: string, count?: number): string => t(`global-user:team.track.infos.${key}`, { count });

  // The check of the track in the JSX below does not narrow its type inside this function, hence
  // the check of its own.
  const renderInfo = () => {
    if (!track) return null;
    // The two counts are used twice, for the wording of the label and for the figure, so the
    // default of 0 keeps both in agreement. The duration is multiplied by 1000 before it is
    // formatted: 90 is passed on as 90000, and a missing one as 0.
    const { nbLessons = 0, nbUsers = 0 } = track;
    return (
      <ContentInfo
        title={track.title}
        pictureUrl={getTrackImage(track, 'mobile')}
        pictureRatio={4 / 3}
        aboutTitle={t('global-user:team.track.about')}
        validation={{
          label: t('global-user:track.trackValidationType.label'),
          text: getTrackValidationLabel(track),
        }}
        facts={[
          { Icon: TvlCapsuleIcon, label: fact('nbLessons', nbLessons), value: nbLessons, color: mainColor },
          {
            Icon: ClockIcon,
            label: fact('totalDuration'),
            value: humanizeDuration((track.totalDuration ?? 0) * 1000),
          },
          { Icon: UsersThreeIcon, label: fact('nbLearners', nbUsers), value: nbUsers },
          {
            Icon: TrophyIcon,
            label: fact('totalPoints'),
            value: formatNumberWithUnits({ num: track.totalPoints }),
            color: FIGURE_COLORS.warning,
          },
        ]}
        learners={userStats}
        openLabel={t('global-user:team.track.seeTrack')}
        onOpen={canOpen ? () => dispatch(goToTrack(trackId)) : undefined}
      />
    );
  };
  // Only learners who are under way get a rate; for the others this returns false, which renders
  // nothing. The total is the number of lessons in the report, not of those that match the search,
  // so the rate does not move while someone types.
  const renderRate = (learner: LearnerStatus) =>
    getCompletionStatus(learner) === 'in-progress' && (
      <Tag
        size="small"
        variant="secondary"
        color={Look.color.hint}
        backgroundColor="transparent"
        Icon={FlagCheckeredIcon}
      >
        {t('global-user:team.users.stats.completedLessonRate', {
          completionRate: getPercentage(learner.nbLessonCompleted, lessons.length),
        })}
      </Tag>
    );
  return (
    <ReportPage title={t('global-user:team.trackReport')} onSearch={setSearchText} refreshing={refreshing}>
      {track && (
        <ReportLayout
          summary={{ key: 'Global', title: t('global-user:team.tabs.Global'), render: renderInfo }}
          details={[
            {
              key: 'Learners',
              title: t('global-user:team.tabs.Learners'),
              // This leads to the learner's results in the group as a whole: no track id goes
              // along.
              render: () => (
                <LearnerStatusList
                  learners={userStats}
                  searchText={searchText}
                  onPress={(userId) => dispatch(goToTeamUserStats(groupId, userId))}
                  renderMore={renderRate}
                />
              ),
            },
            {
              key: 'Capsules',
              title: t('global-user:team.tabs.Capsules'),
              // The lessons are passed unfiltered, since TrackReportCapsules applies the search
              // text itself.
              render: () => (
                <TrackReportCapsules
                  track={track}
                  lessons={lessons}
                  groupId={groupId}
                  searchText={searchText}
                />
              ),
            },
          ]}
        />
      )}
    </ReportPage>
  );
};
