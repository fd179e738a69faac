import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { hasDiscussionLine, joinDiscussion, leaveDiscussion, type Room } from './discussionSocket';

/** A line that is back by then is not worth a word. */
const PATIENCE = 800;

/** What is known of a room that shows nothing: that it is empty only once the service has said so. */
export type RoomState = 'asked' | 'offline' | 'known';

/** Follows what is said in a room while `isActive`. */
export const useDiscussionRoom = (room: Room | undefined, isActive = true): RoomState => {
  const dispatch = useAppDispatch();
  const [found, setFound] = useState<{ readonly key: string; readonly state: RoomState }>();
  // A room is what its fields say, whichever object holds them.
  const key = room && isActive ? JSON.stringify(room) : '';
  useEffect(() => {
    if (!key) return undefined;
    const joined: Room = JSON.parse(key);
    const watching = setInterval(
      () => setFound({ key, state: hasDiscussionLine() ? 'asked' : 'offline' }),
      PATIENCE,
    );
    dispatch(joinDiscussion(joined)).then(() => {
      clearInterval(watching);
      setFound({ key, state: 'known' });
    });
    return () => {
      clearInterval(watching);
      dispatch(leaveDiscussion(joined));
    };
  }, [dispatch, key]);
  return found?.key === key ? found.state : 'asked';
};

/** The same while its screen is in front. Only for views inside a screen: a layer above them has none. */
export const useFocusedDiscussionRoom = (room: Room | undefined): RoomState =>
  useDiscussionRoom(room, useIsFocused());
