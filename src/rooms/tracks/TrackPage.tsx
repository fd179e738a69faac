/*
 * Shows one track with its lessons, from the wait to the searchable list. TrackPage takes the id
 * from the route and gives it to TrackView, which reads track and lessons from the store, works
 * out what is still loading and picks one content: spinner, failure, refusal, lost lessons or the
 * list. The text searched for and the open sub-tracks are state of TrackView; the header changes
 * the first through changeSearch, which adjusts the second along with it.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { LostLessons } from '@/common/page/messages/LostLessons';
import { NoAccessMessage } from '@/common/page/messages/NoAccessMessage';
import {
  getForceRefreshKey,
  getLastTimeFetchAll,
  isDesktop,
  isLargeScreen,
} from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { canShowLoader } from '@/core/model/category/categories';
import { listOf } from '@/core/model/collections';
import { APP_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import {
  areLessonsAwaited,
  areLessonsLost,
  hasFetchMainLessons,
  isLoadingMainLessons,
} from '@/core/model/learner/loading';
import { getSortedLessonsArrayGroupBySubtracks, selectLessonsFromTrack } from '@/core/model/lesson/groupings';
import { filterAchievedLessons, filterLessonByCategoriesAndTextSearch } from '@/core/model/lesson/lists';
import { sortLessonsByRank } from '@/core/model/lesson/sorts';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import { getTrackById, getTracks, hasFetchTracks, isLoadingTracks } from '@/core/model/track/learnerTracks';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { alpha } from '@/design-system/design/colorRules';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { NOTHING_EXPANDED, openAll, startExpansion, toggleAll, toggleItem } from './expansion';
import { TrackInfoCard } from './info/TrackInfoCard';
import { TrackLessonsList } from './lessons/TrackLessonsList';
import { TrackHeader } from './TrackHeader';
import { useMissingTrack } from './useMissingTrack';

const search = (lessons: readonly DecoratedLesson[], text: string): readonly DecoratedLesson[] =>
  listOf(filterLessonByCategoriesAndTextSearch(lessons, text));

/** A packaged track brings its own lessons alone, with everything else that it needs. */
const haveLessonsCome = (state: AppState): boolean =>
  hasFetchMainLessons(state) ||
  (getIntegrationType(state) === APP_INTEGRATION_TYPE.SCO_TRACK && Boolean(getLastTimeFetchAll(state)));

interface TrackViewProps {
  readonly trackId: Id | undefined;
  /** A newcomer's first screen: the menu instead of the way back, and nothing but the lessons. */
  readonly isIntroduction?: boolean;
}

/** A learning path: what it is about, and its lessons. */
export const TrackView = ({ trackId, isIntroduction = false }: TrackViewProps) => {
  const t = useTranslate();
  const track = useAppSelector((state) => getTrackById(state, trackId));
  // The whole list, not yet narrowed by the search. Loading and the first expansion are judged by
  // it, so a search that finds nothing is not taken for lessons that have yet to come.
  const available = sortLessonsByRank(
    selectLessonsFromTrack({ lessons: useAppSelector(getAllAvailableLessons), trackId }),
    track,
  );
  // The waits for tracks and for lessons are kept apart so that the text under the spinner can
  // name the one that is under way.
  const areTracksLoading = useAppSelector((state) =>
    canShowLoader({
      data: getTracks(state),
      hasFetch: hasFetchTracks(state),
      isLoading: isLoadingTracks(state),
    }),
  );
  const hasFetchedLessons = useAppSelector(haveLessonsCome);
  const areLessonsUnderWay = useAppSelector(
    (state) => isLoadingMainLessons(state) || areLessonsAwaited(state),
  );
  const areLessonsLoading = canShowLoader({
    data: available,
    hasFetch: hasFetchedLessons,
    isLoading: areLessonsUnderWay,
  });
  const haveNoLessonsCome = useAppSelector(areLessonsLost);
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const hasSidebar = useAppSelector(isDesktop);
  const refreshKey = useAppSelector(getForceRefreshKey);
  const [searchText, setSearchText] = useState('');
  // NOTHING_EXPANDED is told by identity, not by content. startExpansion returns a fresh object,
  // so setting the state during render, as below, does not repeat itself endlessly. Sub-tracks of
  // one and of four lessons start as open and closed, with canCollapseAll false.
  const [expansion, setExpansion] = useState(NOTHING_EXPANDED);
  // The lessons may come after the screen has opened.
  if (track && expansion === NOTHING_EXPANDED && available.length)
    setExpansion(startExpansion(getSortedLessonsArrayGroupBySubtracks(available, track)));

  // Stays NOTHING_EXPANDED when the first search begins before the lessons are there. Clearing
  // that search then puts the expansion back to NOTHING_EXPANDED, and the next render starts it
  // from the lessons.
  const [beforeSearch, setBeforeSearch] = useState(NOTHING_EXPANDED);
  /** What is found shows at once; afterwards the track is as open as it was. */
  const changeSearch = (text: string): void => {
    // True just at the step from no text to some. Typing "a" and then "ab" saves once; saving
    // again would overwrite the former expansion with the one opened for the search.
    if (text && !searchText && expansion !== NOTHING_EXPANDED) {
      setBeforeSearch(expansion);
      setExpansion(openAll(expansion));
    }
    // The header also sends an empty text when its field is unfolded. Without the look at
    // searchText, that would replace the present expansion by an old one.
    if (!text && searchText) setExpansion(beforeSearch);
    setSearchText(text);
  };

  // The flag stays false while the tracks load, since this one may still come among them.
  // Afterwards a track that is not there is asked for, which ends in the track itself, a loss to
  // report, or neither.
  const { isAsking, loss } = useMissingTrack(trackId, !track && !areTracksLoading);
  const isLoading = areTracksLoading || areLessonsLoading || isAsking;
  const renderContent = () => {
    // The order of these cases matters: until the wait is over, a track that is not there proves
    // nothing, and the refusal would flash up before each slow answer.
    if (isLoading)
      return (
        <View style={styles.loading}>
          <ActivityIndicator size="large" color={mainColor} />
          <Text style={styles.loadingText}>
            {t(areTracksLoading || isAsking ? 'global-user:loadingTracks' : 'global-user:loadingLessons')}
          </Text>
        </View>
      );
    // Before the refusal, because a request that failed says nothing about the learner's access.
    if (loss) return <LoadFailure {...loss} />;
    if (!track)
      return (
        <NoAccessMessage
          title={t('global-user:track.loadingInacessibleTitle')}
          text={t('global-user:track.loadingInacessibleDescription')}
        />
      );
    if (haveNoLessonsCome) return <LostLessons />;
    // The card receives the narrowed list too, so its counts and points are those of what was
    // found: if 3 of 8 lessons match, its total reads 3.
    const lessons = search(available, searchText);
    // Built once and placed by the window: in the sidebar on a desktop, else as the header above
    // the lessons. A newcomer's greeting goes to the header in both cases.
    const info = isIntroduction ? (
      <Text style={styles.greeting}>{track.description}</Text>
    ) : (
      <TrackInfoCard
        track={track}
        availableLessons={lessons}
        achievedLessons={filterAchievedLessons(lessons)}
        mainColor={mainColor}
        isImageBeside={isLarge && !hasSidebar}
        isSidebar={hasSidebar}
      />
    );
    // Both toggles give setExpansion a function, so two quick presses build on one another and not
    // on the expansion this render saw.
    return (
      <DesktopLayout renderSidebar={!isIntroduction && info}>
        <TrackLessonsList
          track={track}
          lessons={lessons}
          mainColor={mainColor}
          isSearching={searchText !== ''}
          isLarge={isLarge}
          expansion={expansion}
          onToggleItem={(subTrackId) => setExpansion((current) => toggleItem(current, subTrackId))}
          onToggleAllItem={() => setExpansion(toggleAll)}
          header={(isIntroduction || !hasSidebar) && info}
          hasFilter={!isIntroduction}
          contentContainerStyle={isLarge && styles.large}
        />
      </DesktopLayout>
    );
  };

  // A new refresh key mounts everything below again, the header with its unfolded search included.
  // The text and the expansion are held above it and outlast that.
  return (
    <View key={refreshKey} style={styles.page}>
      <TrackHeader
        searchValue={searchText}
        onSearch={changeSearch}
        introduction={isIntroduction ? track : undefined}
      />
      <View
        style={[
          styles.content,
          !(hasSidebar && track) && { backgroundColor: alpha(mainColor, isLoading ? 0 : 0.06) },
        ]}
      >
        {renderContent()}
      </View>
    </View>
  );
};

/**
 * Without the key, TrackView would keep the expansion of the previous track: it is started from
 * the lessons only while it is still NOTHING_EXPANDED.
 */
export default function TrackPage() {
  // A route opened without params gives an undefined id, which TrackView accepts.
  const { trackId } = (useRoute().params ?? {}) as ParamsOf<'TrackPage'>;
  // A link on one track may lead to another: its parts open anew.
  return <TrackView key={trackId} trackId={trackId} />;
}

/**
 * content and loading both take the height that is left, which puts the spinner in the middle of
 * the area under the header.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1 },
  greeting: { ...Look.type.title, textAlign: 'center', color: Look.color.text },
  large: { paddingVertical: 30, paddingHorizontal: 30 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  loadingText: { ...Look.type.text, color: Look.color.hint },
});
