import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import {
  getApplicationFlavour,
  getApplicationName,
  getAppVersionForExternalUsage,
  isStandaloneEnvironment,
} from '@/core/context/appParamsSelectors';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import { getUserId } from '@/core/model/user/users';
import { getSession, isSameSession } from '@/core/session/session';
import {
  FETCH_USER_DISCUSSIONS,
  RECEIVE_DISCUSSION_DATA,
  RECEIVE_STREAMED_DATA,
  REMOVE_COMMENT,
  SYNC_DISCUSSIONS,
} from '@/core/store/actions/generalActionTypes';
import { readNulls, readRecords } from '@/core/store/request/readAnswer';
import { numberRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { getDiscussionSocket } from '@/core/store/sockets/sockets';
import type { AppDispatch, Thunk } from '@/core/store/types';

/**
 * A place is a room. So are all chats with the assistant together, whose context has no id, and all the user's talks in
 * a coaching group, which name nobody.
 */
export type Room = Omit<DiscussionPlace, 'context'> & {
  readonly context?: { readonly type?: string; readonly _id?: Id };
};

interface Membership {
  readonly room: Room;
  /** Who entered it: they leave it, also when their session is over by then. */
  readonly member: Member;
  /** Views that show the room: the last one to go leaves it. */
  readonly views: number;
  /** Kept as soon as the server has told what was said in the room. */
  readonly answer: Promise<void>;
  readonly onAnswer: () => void;
}

interface Member {
  readonly _userId?: Id;
  readonly token?: string;
}

const memberships = new Map<string, Membership>();
let isListening = false;

const openSocket = (): Thunk<ReturnType<typeof getDiscussionSocket>> => (_dispatch, getState) => {
  const state = getState();
  return getDiscussionSocket({
    'x-tavolen-application': getApplicationName(state),
    'x-tavolen-application-version': getAppVersionForExternalUsage(state),
    'x-tavolen-application-flavour': getApplicationFlavour(state),
  });
};

/** A slow line that is still being opened is none that is missing. */
let isLineMissing = false;

export const hasDiscussionLine = (): boolean => !isLineMissing;

const getMember = (): Thunk<Member> => (_dispatch, getState) => ({
  _userId: getUserId(getState()),
  token: getState().userProfile.token,
});

/**
 * The store remembers one time for all rooms, though each is asked on its own: what was removed in this room while the
 * user looked at others must be told as well. There is little of it.
 */
const REMOVALS_WITHIN = 30 * 24 * 60 * 60 * 1000;

/** An answer that comes when its session is over tells the next person nothing. */
const inSession = (listener: (answer: unknown) => void): ((answer: unknown) => void) => {
  const session = getSession();
  return (answer) => {
    if (isSameSession(session, getSession())) listener(answer);
  };
};

const enter =
  ({ room, onAnswer }: Membership): Thunk =>
  (dispatch, getState) => {
    const socket = dispatch(openSocket());
    const message = {
      ...room,
      ...dispatch(getMember()),
      _ownerId: getCurrentOwnerMemberId(getState()),
      lastSyncTimestamp: getState().comment.since,
    };
    const requestNumber = numberRequest();
    dispatch({ type: FETCH_USER_DISCUSSIONS, requestNumber });
    const receive = inSession((answer) => {
      const payload = readRecords(FETCH_USER_DISCUSSIONS, readNulls(answer));
      dispatch({ type: resolve(FETCH_USER_DISCUSSIONS), payload, readNumber: requestNumber });
      onAnswer();
    });
    socket.emit('join-discussion', message, receive);
    const lastSyncTimestamp = Math.min(message.lastSyncTimestamp, Date.now() - REMOVALS_WITHIN);
    const isWholeGroup = room.context?.type === 'coaching-session' && !room._receiverId;
    socket.emit(
      isWholeGroup ? 'coaching-sync' : 'sync-discussions',
      { ...message, lastSyncTimestamp },
      inSession((payload) => dispatch({ type: resolve(SYNC_DISCUSSIONS), payload })),
    );
  };

const listen = (dispatch: AppDispatch): void => {
  if (isListening) return;
  isListening = true;
  const socket = dispatch(openSocket());
  socket.on('updated', (data: unknown) => dispatch({ type: RECEIVE_DISCUSSION_DATA, data }));
  socket.on('stream', (data: unknown) => dispatch({ type: RECEIVE_STREAMED_DATA, data }));
  socket.on('remove-comment', (data: unknown) => dispatch({ type: resolve(REMOVE_COMMENT), data }));
  // With each connection the server meets the device for the first time.
  const noteLoss = (): void => {
    isLineMissing = true;
  };
  socket.on('connect_error', noteLoss);
  socket.on('disconnect', noteLoss);
  socket.on('connect', () => {
    isLineMissing = false;
    for (const membership of memberships.values()) dispatch(enter(membership));
  });
};

const createMembership = (room: Room, member: Member): Membership => {
  let onAnswer = (): void => {};
  const answer = new Promise<void>((keep) => {
    onAnswer = keep;
  });
  return { room, member, views: 0, answer, onAnswer };
};

/** Brings what is said in a room, and goes on doing so. The promise is kept with the first answer, if one ever comes. */
export const joinDiscussion =
  (room: Room): Thunk<Promise<void>> =>
  (dispatch, getState) => {
    // A packaged lesson talks to its hosting page alone.
    if (isStandaloneEnvironment(getState())) return Promise.resolve();
    const key = JSON.stringify(room);
    const known = memberships.get(key) ?? createMembership(room, dispatch(getMember()));
    memberships.set(key, { ...known, views: known.views + 1 });
    listen(dispatch);
    // Without a connection the room is entered as soon as there is one.
    if (!known.views && dispatch(openSocket()).connected) dispatch(enter(known));
    return known.answer;
  };

export const leaveDiscussion =
  (room: Room): Thunk =>
  (dispatch) => {
    const key = JSON.stringify(room);
    const membership = memberships.get(key);
    if (!membership) return;
    const views = membership.views - 1;
    if (views > 0) {
      memberships.set(key, { ...membership, views });
      return;
    }
    memberships.delete(key);
    const socket = dispatch(openSocket());
    if (!socket.connected) return;
    const current = dispatch(getMember());
    // Their token may have been renewed since.
    const member = current._userId === membership.member._userId ? current : membership.member;
    socket.emit('leave-discussion', { ...room, ...member });
  };
