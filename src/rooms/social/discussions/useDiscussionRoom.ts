import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { joinDiscussion, leaveDiscussion, type Room } from './discussionSocket';

/** Follows what is said in a room while `isActive`. */
export const useDiscussionRoom = (room: Room | undefined, isActive = true): void => {
  const dispatch = useAppDispatch();
  // A room is what its fields say, whichever object holds them.
  const key = room && isActive ? JSON.stringify(room) : '';
  useEffect(() => {
    if (!key) return undefined;
    const joined: Room = JSON.parse(key);
    dispatch(joinDiscussion(joined));
    return () => {
      dispatch(leaveDiscussion(joined));
    };
  }, [dispatch, key]);
};

/** The same while its screen is in front. Only for views inside a screen: a layer above them has none. */
export const useFocusedDiscussionRoom = (room: Room | undefined): void =>
  useDiscussionRoom(room, useIsFocused());
