/*
 * Lists the newest discussions of one place inside another page, with a way to write above them.
 * One flag, whether writing happens in place, splits the behaviour: either a real field, and a
 * list that grows on the spot, or a button that looks like a field and leads to the full list. The
 * threads come from the store, and the same array is handed to the hook for rescued replies. The
 * only state kept here is how many threads are shown.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToDiscussionCommentsList, goToDiscussionList } from '@/common/navigation/navigationThunks';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { type DiscussionPlace, getPlaceParams } from '@/core/model/discussion/places';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPostInput } from './composer/DiscussionPostInput';
import { useRescuedReplies } from './composer/rescueReply';
import { DiscussionItem } from './DiscussionItem';
import { writeDiscussion } from './discussionThunks';
import { usePreloadedPages } from './pages/usePreloadedPages';
import { getPeopleSearch } from './peopleSearch';
import { useFocusedDiscussionRoom } from './useDiscussionRoom';
import { useIsWrittenInPlace } from './writtenInPlace';

interface InlineDiscussionsProps {
  readonly place: DiscussionPlace;
  readonly placeholder?: string;
}

/**
 * Serves three times: as the number shown at first, as the number added by a press, and as the
 * length above which the last button appears.
 */
const STEP = 3;

/** The latest that is said about one item of a page that scrolls by itself. Where there is no room to write, more is said on a page of its own. */
export const InlineDiscussions = ({ place, placeholder }: InlineDiscussionsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState(STEP);
  const isInPlace = useIsWrittenInPlace();
  const profile = useAppSelector(({ userProfile }) => userProfile);
  // Copied before it is reversed below, because reverse changes an array in place and this one
  // belongs to the store. After reversing, the last thread comes first, so the slice keeps the end
  // of the array.
  const threads = useAppSelector((state) => selectThreads(state, place));
  const searchPeople = getPeopleSearch(place);
  useFocusedDiscussionRoom(place);
  usePreloadedPages();
  useRescuedReplies(threads, place);

  // With 8 threads, 3 shown leave 5 hidden and 6 shown leave 2. At 9 shown the difference is -1,
  // which the lower bound turns into 0, so that the button offers to collapse.
  const nbHidden = Math.max(0, threads.length - shown);
  const openAll = (): void => dispatch(goToDiscussionList(getPlaceParams(place)));
  // The field needs a string as its draft key, so the place is written out as JSON. Places with
  // the same properties in the same order share one draft.
  return (
    <View style={styles.column}>
      {isInPlace ? (
        <DiscussionPostInput
          draftKey={JSON.stringify(place)}
          placeholder={placeholder}
          searchPeople={searchPeople}
          suggestionsSide="below"
          onSend={(text) => dispatch(writeDiscussion(place, text))}
        />
      ) : (
        <Pressable
          role="button"
          onPress={openAll}
          style={({ pressed }) => [styles.inputRow, pressed && styles.pressed]}
        >
          <ProfilePictureButton profile={profile as never} size={32} fallbackToAvatar disableAccessibility />
          <Text numberOfLines={1} style={styles.input}>
            {placeholder ?? t('global-user:chat.commentInputPlaceholders.generic')}
          </Text>
        </Pressable>
      )}
      {[...threads]
        .reverse()
        .slice(0, shown)
        .map((discussion) => (
          <DiscussionItem
            key={discussion._id}
            discussion={discussion}
            searchPeople={searchPeople}
            onOpen={
              isInPlace
                ? undefined
                : (discussionId) =>
                    dispatch(goToDiscussionCommentsList({ ...getPlaceParams(place), discussionId }))
            }
          />
        ))}
      {threads.length > STEP && (
        <Pressable
          role="button"
          hitSlop={10}
          onPress={() => {
            // In place, 8 threads go from 3 to 6 to 9 shown, and the next press returns to 3.
            // Elsewhere the number stays at 3 and the press opens the full list.
            if (!isInPlace) openAll();
            else setShown(nbHidden ? shown + STEP : STEP);
          }}
        >
          <Text style={styles.more}>
            {nbHidden
              ? t('global-user:chat.seeComments.seeMore', { count: nbHidden })
              : t('global-user:chat.seeComments.collapse')}
          </Text>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 14 },
  inputRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: {
    flex: 1,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.card,
    fontFamily: Look.type.text.fontFamily,
    fontSize: Look.type.text.fontSize,
    lineHeight: 20,
    color: Look.color.hint,
  },
  pressed: { opacity: 0.6 },
  more: {
    ...Look.type.hint,
    fontWeight: 'bold',
    textDecorationLine: 'underline',
    color: Look.color.hint,
  },
});
