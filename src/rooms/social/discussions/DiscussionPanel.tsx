import { type ReactNode, useRef, useState } from 'react';
import { selectThreads, type Thread } from '@/core/model/discussion/discussionSelectors';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { DiscussionPostInput } from './composer/DiscussionPostInput';
import { useRescuedReplies } from './composer/rescueReply';
import { DiscussionFrame, type DiscussionFrameHandle } from './DiscussionFrame';
import { DiscussionItem } from './DiscussionItem';
import { DiscussionNoContent } from './DiscussionNoContent';
import { DiscussionThread } from './DiscussionThread';
import type { Room } from './discussionSocket';
import { writeDiscussion } from './discussionThunks';
import { EmptyRoom } from './EmptyRoom';
import { getPeopleSearch } from './peopleSearch';
import { useDiscussionRoom } from './useDiscussionRoom';
import { useSpokenMessages } from './useSpokenMessages';
import { useIsWrittenInPlace } from './writtenInPlace';

interface DiscussionPanelProps {
  /** What is talked about, as `{ _lessonId }`, `{ _tipsId }`, `{ _lessonSessionId }`, `{ timelineActionCommonId }`. */
  readonly place: DiscussionPlace;
  /** Where its messages arrive, if that is not the place itself. */
  readonly room?: Room;
  /** A message that is being written at this moment. */
  readonly stream?: Thread;
  /** The latest discussion stands on top. */
  readonly isReversed?: boolean;
  /** A talk of people who all know what it is about, as in a session: the latest message is in view. */
  readonly staysAtEnd?: boolean;
  /** Two people write to each other: bubbles on either side, without likes and replies. */
  readonly isConversation?: boolean;
  readonly placeholder?: string;
  readonly autoFocus?: boolean;
  /** Scrolls away with the messages. */
  readonly header?: ReactNode;
  /** Instead of the invitation to be the first. */
  readonly empty?: React.JSX.Element;
  /** Opens a discussion elsewhere, where there is no room to answer in the list. Absent: the panel shows it itself, with a way back. */
  readonly onOpenDiscussion?: (discussionId: Id) => void;
}

/**
 * All that is said about something, and the field to say more. It fills its parent, joins the room by itself and works
 * without a line: what is written is shown at once and sent later.
 */
export const DiscussionPanel = ({
  place,
  room = place,
  stream,
  isReversed = false,
  staysAtEnd = false,
  isConversation = false,
  placeholder,
  autoFocus,
  header,
  empty,
  onOpenDiscussion,
}: DiscussionPanelProps) => {
  const dispatch = useAppDispatch();
  const frame = useRef<DiscussionFrameHandle>(null);
  const [openedId, setOpenedId] = useState<Id>();
  const isInPlace = useIsWrittenInPlace();
  const threads = useAppSelector((state) => selectThreads(state, place));
  const searchPeople = getPeopleSearch(place);
  const roomState = useDiscussionRoom(room);
  useRescuedReplies(threads, place);
  useSpokenMessages(threads, (staysAtEnd || isConversation) && roomState === 'known');

  if (openedId)
    return <DiscussionThread discussionId={openedId} place={place} onBack={() => setOpenedId(undefined)} />;

  const inOrder = isReversed ? [...threads].reverse() : threads;
  const send = (text: string): void => {
    dispatch(writeDiscussion(place, text));
    if (isReversed) frame.current?.scrollToStart();
    else frame.current?.scrollToEnd();
  };
  return (
    <DiscussionFrame
      ref={frame}
      discussions={stream ? [...inOrder, stream] : inOrder}
      staysAtEnd={staysAtEnd || isConversation}
      header={header}
      empty={
        <EmptyRoom state={roomState}>
          {empty ?? <DiscussionNoContent isConversation={isConversation} />}
        </EmptyRoom>
      }
      renderDiscussion={(discussion) => (
        <DiscussionItem
          discussion={discussion}
          searchPeople={searchPeople}
          isConversation={isConversation}
          isReadOnly={isConversation}
          onAnswer={(text) => dispatch(writeDiscussion(place, text))}
          onOpen={isInPlace ? undefined : (onOpenDiscussion ?? setOpenedId)}
        />
      )}
      composer={
        <DiscussionPostInput
          draftKey={JSON.stringify(place)}
          placeholder={placeholder}
          autoFocus={autoFocus}
          searchPeople={searchPeople}
          onSend={send}
        />
      }
    />
  );
};
