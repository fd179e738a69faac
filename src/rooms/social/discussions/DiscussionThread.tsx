/*
 * Shows one discussion taken from the store by its id, and leaves when it disappears. The selected
 * discussion feeds the whole page: the author in the heading, the list of one or no items, and
 * whether there is a field to answer in. The room state only decides what stands in the empty
 * list. Two handles join the parts: opening the item focuses the field, and sending scrolls the
 * frame to its end.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BackButton } from '@/common/page/BackButton';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { selectThread } from '@/core/model/discussion/discussionSelectors';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import { getUserAlias, getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPostInput, type PostInputHandle } from './composer/DiscussionPostInput';
import { rescueReply } from './composer/rescueReply';
import { DiscussionFrame, type DiscussionFrameHandle } from './DiscussionFrame';
import { DiscussionItem } from './DiscussionItem';
import { createComment } from './discussionThunks';
import { EmptyRoom } from './EmptyRoom';
import { getPeopleSearch } from './peopleSearch';
import { useDiscussionRoom } from './useDiscussionRoom';

interface DiscussionThreadProps {
  readonly discussionId: Id;
  readonly place: DiscussionPlace;
  /** Absent: the page around it has the way back. */
  readonly onBack?: () => void;
  /** Nothing is left to read or answer here. */
  readonly onRemoved?: () => void;
}

/** One discussion with all its replies, and the field for the next one. */
export const DiscussionThread = ({
  discussionId,
  place,
  onBack,
  onRemoved = onBack,
}: DiscussionThreadProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const frame = useRef<DiscussionFrameHandle>(null);
  // Null while there is no discussion, since the field is drawn only with one; hence the optional
  // call when the item is opened.
  const field = useRef<PostInputHandle>(null);
  const mainColor = useAppSelector(getMainColor);
  const discussion = useAppSelector((state) => selectThread(state, discussionId));
  const searchPeople = getPeopleSearch(place);
  const roomState = useDiscussionRoom(place);

  const isThere = Boolean(discussion);
  // Starts false, so a discussion that is still on its way does not count as removed. Missing,
  // there, missing again: only the third step leaves.
  const wasThere = useRef(false);
  // An effect event reads the place and the callback of the latest render, without making the
  // effect below run again when they change.
  const leave = useEffectEvent(() => {
    // Comes before the callback, which by default is the way back and may take this component off
    // the screen.
    dispatch(rescueReply(discussionId, place));
    onRemoved?.();
  });
  useEffect(() => {
    // Has to read the ref before the next line writes it: the other way round both values would
    // agree and nobody would ever leave.
    if (!isThere && wasThere.current) leave();
    wasThere.current = isThere;
  }, [isThere]);

  // An empty alias also falls through to the display name. If that is empty too, as without a
  // discussion to name, the heading is left out.
  const author = getUserAlias(discussion?.user) || getUserDisplayName(discussion?.user);
  return (
    <View style={styles.thread}>
      <View style={styles.header}>
        {onBack && <BackButton onPress={onBack} color={mainColor} style={styles.back} />}
        {author ? (
          <Text role="heading" aria-level={2} style={styles.title}>
            {t('global-user:chat.headerComments.subtitle.generic', { userName: author })}
          </Text>
        ) : null}
      </View>
      <DiscussionFrame
        ref={frame}
        discussions={discussion ? [discussion] : []}
        staysAtEnd={Boolean(place._lessonSessionId)}
        empty={
          <EmptyRoom state={roomState}>
            {/* It was deleted, or never was: nobody can be the first here. */}
            <ListMessage Icon={ChatsCircleIcon} title={t('global-user:track.loadingInacessibleTitle')} />
          </EmptyRoom>
        }
        renderDiscussion={(shown) => (
          <DiscussionItem discussion={shown} showsAllReplies onOpen={() => field.current?.focus()} />
        )}
        composer={
          discussion && (
            <DiscussionPostInput
              ref={field}
              draftKey={discussionId}
              autoFocus
              searchPeople={searchPeople}
              onSend={(text) => {
                dispatch(createComment(discussionId, text));
                // Runs right after the dispatch and waits for no result of it.
                frame.current?.scrollToEnd();
              }}
            />
          )
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  thread: { flex: 1, backgroundColor: 'white' },
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
  },
  back: { width: 44, height: 44, marginStart: -14 },
  title: { flex: 1, ...Look.type.hint, color: Look.color.hint },
});
