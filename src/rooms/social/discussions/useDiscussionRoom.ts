import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { joinDiscussion, leaveDiscussion, type Room } from './discussionSocket';

/** Whoever finds nothing after this long may write the first word: what others said comes whenever the line allows. */
const PATIENCE = 800;

/** Follows what is said in a room while `isActive`, and tells whether its first answer is still worth waiting for. */
export const useDiscussionRoom = (room: Room | undefined, isActive = true): boolean => {
  const dispatch = useAppDispatch();
  const [knownKey, setKnownKey] = useState('');
  // A room is what its fields say, whichever object holds them.
  const key = room && isActive ? JSON.stringify(room) : '';
  useEffect(() => {
    if (!key) return undefined;
    const joined: Room = JSON.parse(key);
    const finish = (): void => setKnownKey(key);
    const timer = setTimeout(finish, PATIENCE);
    dispatch(joinDiscussion(joined)).then(finish, finish);
    return () => {
      clearTimeout(timer);
      dispatch(leaveDiscussion(joined));
    };
  }, [dispatch, key]);
  return key !== knownKey;
};

/** The same while its screen is in front. Only for views inside a screen: a layer above them has none. */
export const useFocusedDiscussionRoom = (room: Room | undefined): boolean =>
  useDiscussionRoom(room, useIsFocused());
