/*
 * Searches the content in the store while the learner types, and refreshes it alongside. The text
 * takes two ways: as typed it feeds the field and useSearchRefresh, and its deferred copy feeds
 * the selectors and the address. Results therefore appear without waiting for the refresh, whose
 * progress shows in the loader at the bottom. Header, sidebar, selectors and list share one filter
 * key, so a choice made in the header or the sidebar narrows the results.
 */
import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AllContents } from '@/common/cards/AllContents';
import { FiltersSidebar } from '@/common/cards/filters/FiltersSidebar';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { startExploreActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { hasLxpOption } from '@/core/context/configuration/memberConfig';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { countItems } from '@/core/model/collections';
import { filterLessonsOnlyAvailableInTracks, getAllFilteredLessons } from '@/core/model/lesson/lists';
import { selectLessonsFromSearch } from '@/core/model/lesson/sources';
import {
  getFilteredProductSheets,
  getFilteredTips,
  selectProductSheetsFromSearch,
  selectTipsFromSearch,
} from '@/core/model/tip/learnerTips';
import { getAllFilteredTracks } from '@/core/model/track/learnerTracks';
import { selectTracksFromSearch } from '@/core/model/track/rules';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BOTTOM_LOADER_ROOM, BottomLoader } from './BottomLoader';
import { SearchHeader } from './SearchHeader';
import { useSearchRefresh } from './useSearchRefresh';

const filterKey = FILTER_KEYS.SEARCH;
/**
 * The sidebar hides lesson types in any case, the header only when the option is off. Made once,
 * outside the component, so that each render passes the same array.
 */
const WITHOUT_TYPES = [MAIN_FILTERS.LESSON_TYPES];

/** What the device holds that matches a text, under the filters of this screen. */
const useSearchResults = (text: string) => ({
  lessons: useAppSelector((state) =>
    filterLessonsOnlyAvailableInTracks(
      getAllFilteredLessons(state, filterKey, selectLessonsFromSearch(state, text)),
    ),
  ),
  tracks: useAppSelector((state) =>
    getAllFilteredTracks(state, filterKey, selectTracksFromSearch(state, text)),
  ),
  tips: useAppSelector((state) => getFilteredTips(state, filterKey, selectTipsFromSearch(state, text))),
  productSheets: useAppSelector((state) =>
    getFilteredProductSheets(state, filterKey, selectProductSheetsFromSearch(state, text)),
  ),
});

/** Finds capsules, tracks, tips and product sheets while the learner types. */
export default function SearchRoot() {
  const t = useTranslate();
  useScreenActivity(startExploreActivity);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // The screen can be opened without params; the search then starts empty.
  const { search = '' } = (useRoute().params ?? {}) as ParamsOf<'LessonSearch'>;
  // The param counts only as the starting value. Later changes of the address, such as those made
  // by the effect below, leave the typed text alone.
  const [text, setText] = useState(search);
  // Typing never waits for a long list.
  const listedText = useDeferredValue(text);
  // May lag behind the field for a moment: with "abc" typed, the list can still be the one for
  // "ab".
  const results = useSearchResults(listedText);
  // Gets the text as typed and not the deferred copy, so a slow list does not hold the refresh
  // back.
  const isRefreshing = useSearchRefresh(text);
  const hasTypes = useAppSelector(hasLxpOption);

  // Keeps the text in the address, from where a newly mounted screen starts again. Setting params
  // renders this screen once more, but listedText is unchanged by that, so the effect does not go
  // round in circles.
  useEffect(() => {
    navigation.setParams({ search: listedText });
  }, [navigation, listedText]);

  // The keys that useSearchResults returns are the prop names of AllContents, because the results
  // are spread into it: rename them together. Only the lessons are counted for the header. The
  // padding under the list keeps its last row clear of the loader.
  return (
    <View style={styles.page}>
      <UnseenTitle title={t('global-user:search.search')} />
      <SearchHeader
        filterKey={filterKey}
        hidden={hasTypes ? undefined : WITHOUT_TYPES}
        lessonCount={countItems(results.lessons)}
        searchValue={text}
        onSearchChange={setText}
      />
      <DesktopLayout renderSidebar={<FiltersSidebar filterKey={filterKey} hidden={WITHOUT_TYPES} />}>
        <AllContents
          {...results}
          filterKey={filterKey}
          isAnnounced
          contentContainerStyle={{ paddingBottom: BOTTOM_LOADER_ROOM }}
        />
        <BottomLoader isLoading={isRefreshing} />
      </DesktopLayout>
    </View>
  );
}

/**
 * The page must fill the screen for the list inside to get a height to scroll in.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Look.color.page } });
