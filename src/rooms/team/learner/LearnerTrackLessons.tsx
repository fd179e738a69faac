/*
 * Renders one learner's lessons of a track as a list, with status chips and an order button in its
 * header. The parent owns the search text and passes it in, while the chosen status and the
 * direction of the order live here and are lost when the component unmounts. Each render sends the
 * text and the status through filterLearnerLessons, reverses the result if asked, and draws a row
 * per lesson. A press on a row goes no further than onOpen, so the parent decides where it leads.
 */
import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { LearnerTrack } from '@/core/model/records/team';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { capitalizeFirstLetter } from '@/design-system/dates/monthGrid';
import { SortAscendingIcon } from '@/design-system/icons/general/SortAscendingIcon';
import { SortDescendingIcon } from '@/design-system/icons/general/SortDescendingIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { COMPLETION_STATUSES, getCapsuleStatusKey } from '../cards/CompletionStatusTag';
import { FilterChips } from '../cards/FilterChips';
import { type CompletionStatus, filterLearnerLessons } from '../contentLists';
import { LearnerLessonRow } from './LearnerLessonRow';

interface LearnerTrackLessonsProps {
  readonly track: LearnerTrack | undefined;
  /**
   * Held by the parent, since the search field stands outside this list, on the page or in the
   * modal.
   */
  readonly searchText: string;
  /** Leads on to the learner's results. */
  readonly onOpen: (lessonId: Id) => void;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
  /** The padding in that style. */
  readonly edge?: number;
}

/** The capsules of a track by status and name, with how far one learner came with each. */
export const LearnerTrackLessons = ({
  track,
  searchText,
  onOpen,
  contentContainerStyle,
  edge,
}: LearnerTrackLessonsProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Undefined means that no chip is active, as on the first render.
  const [status, setStatus] = useState<CompletionStatus>();
  // Keeps the direction only. The order itself comes from filterLearnerLessons, and a second press
  // brings it back.
  const [isReversed, setIsReversed] = useState(false);
  // The track may be undefined when its id is not among the learner's tracks, so the filter is
  // handed undefined instead of a list.
  const lessons = filterLearnerLessons(track?.lessonStats, searchText, status);
  const filters = COMPLETION_STATUSES.map((id) => {
    const name = t(getCapsuleStatusKey(id));
    // The spoken label says what a press will do: the active chip offers to show everything again,
    // the others to show their status.
    const action = id === status ? 'showAllCapsule' : 'showCapsule';
    return {
      id,
      label: capitalizeFirstLetter(name),
      spokenLabel: t(`global-user:track.${action}`, { status: name }),
    };
  });
  // The list is copied before reverse(), which works in place and would otherwise turn round the
  // very array that the filter returned.
  return (
    <FlatList
      data={isReversed ? [...lessons].reverse() : lessons}
      keyExtractor={({ _id }) => _id}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={contentContainerStyle}
      ListHeaderComponent={
        <View style={styles.tools}>
          <View style={styles.chips}>
            <FilterChips items={filters} active={status} onChange={setStatus} edge={edge} />
          </View>
          <APPLabelButtonDWQ
            size="small"
            variant="ghost-default"
            color={mainColor}
            LeadingIcon={isReversed ? SortAscendingIcon : SortDescendingIcon}
            label={t('global-user:team.alphabeticOrder')}
            onPress={() => setIsReversed(!isReversed)}
            containerStyle={styles.order}
          />
        </View>
      }
      ListEmptyComponent={
        <ListMessage
          Icon={TvlCapsuleIcon}
          title={t('global-user:team.tabs.emptyDistributedContentCapsuleList.title')}
        />
      }
      renderItem={({ item }) => <LearnerLessonRow lesson={item} onPress={() => onOpen(item._id)} />}
    />
  );
};

const styles = StyleSheet.create({
  // The button stands beside the filters where there is room for both.
  tools: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  order: { marginStart: 'auto' },
  // One that may shrink never wraps on phones.
  chips: { flexGrow: 1, flexBasis: 340, maxWidth: '100%' },
});
