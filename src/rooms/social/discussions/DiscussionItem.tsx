import { memo, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { DiscussionPostInput } from './composer/DiscussionPostInput';
import { DiscussionCommentList } from './DiscussionCommentList';
import { createComment } from './discussionThunks';
import { DiscussionItemActionBar } from './messages/DiscussionItemActionBar';
import { DiscussionItemMessage } from './messages/DiscussionItemMessage';
import type { PeopleSearch } from './peopleSearch';
import { showEnd } from './showEnd';

interface DiscussionItemProps {
  readonly discussion: Thread;
  readonly searchPeople?: PeopleSearch;
  readonly isReadOnly?: boolean;
  readonly isConversation?: boolean;
  readonly showsAllReplies?: boolean;
  /** Answers on a page of its own: a small screen has no room for a second field in a list. */
  readonly onOpen?: (discussionId: Id) => void;
  readonly onAnswer?: (text: string) => void;
}

/** What was sent, and all other answers with it, is drawn in steps. */
const DRAWING = 1000;

/** A discussion: the message that opened it, its replies, and the field for one more. */
export const DiscussionItem = memo(
  ({
    discussion,
    searchPeople,
    isReadOnly = false,
    isConversation = false,
    showsAllReplies = false,
    onOpen,
    onAnswer,
  }: DiscussionItemProps) => {
    const dispatch = useAppDispatch();
    const [isReplying, setIsReplying] = useState(false);
    const repliesView = useRef<ViewInstance>(null);
    const sentAt = useRef(0);
    const { _id, replies } = discussion;
    const reply = (): void => {
      if (onOpen) onOpen(_id);
      else setIsReplying(!isReplying);
    };
    return (
      <View style={styles.item}>
        <DiscussionItemMessage discussion={discussion} isConversation={isConversation} onAnswer={onAnswer} />
        {!isReadOnly && (
          <DiscussionItemActionBar
            discussion={discussion}
            onReply={reply}
            onPressNbComments={onOpen && !showsAllReplies ? reply : undefined}
          />
        )}
        {(replies.length > 0 || isReplying) && (
          <View
            ref={repliesView}
            style={styles.replies}
            // The field grows with its text and with what it finds; an answer just sent is the last of all.
            onLayout={() => {
              if (isReplying || Date.now() - sentAt.current < DRAWING) showEnd(repliesView.current);
            }}
          >
            {replies.length > 0 && (
              <DiscussionCommentList comments={replies} showsAll={showsAllReplies} onAnswer={onAnswer} />
            )}
            {isReplying && (
              <DiscussionPostInput
                draftKey={_id}
                autoFocus
                searchPeople={searchPeople}
                suggestionsSide="below"
                onSend={(text) => {
                  dispatch(createComment(_id, text));
                  sentAt.current = Date.now();
                  setIsReplying(false);
                }}
              />
            )}
          </View>
        )}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  item: { gap: 8 },
  replies: { gap: 10, marginStart: 28 },
});
