import { filter, interval, merge, NEVER, take } from 'rxjs';
import { io, type ManagerOptions, type Socket, type SocketOptions } from 'socket.io-client';
import { readNulls } from '@/core/store/request/readAnswer';
import { isServiceInTrouble, serviceReturns } from '@/core/store/request/serviceTrouble';
import { getSocketBaseUrl } from './socketAddress';

// This file holds the connection library: load it with the screen that needs it, never with the first one.

type SocketStatus = 'connected' | 'disconnected';
type ConnectionOptions = Partial<ManagerOptions & SocketOptions> & {
  /** Gives a connection that never reaches the network: what is sent stays here. */
  readonly useMock?: boolean;
};

/** Long polling gets through where a websocket does not; development builds look at the websocket alone. */
export const getSocketIoTransport = (): ('polling' | 'websocket')[] =>
  process.env.NODE_ENV === 'development' ? ['websocket'] : ['polling', 'websocket'];

export const initSocketIo = (url: string, { useMock = false, ...options }: ConnectionOptions): Socket =>
  useMock ? io(url, { ...options, autoConnect: false, forceNew: true }) : io(url, options);

interface Connection {
  /** The first call opens it, with what it tells the service about the app. */
  readonly getSocket: (query?: Readonly<Record<string, string | undefined>>) => Socket;
  readonly getStatus: () => SocketStatus | undefined;
}

const RETURN_AFTER = 1000;
/** A class that waits for its presenter can't rest as long as lists do. */
const CLASS_PATIENCE = 3000;

/** One connection a namespace, opened at its first use and kept: it reconnects by itself. */
const createConnection = (
  path: string,
  limits: { readonly timeout: number; readonly reconnectionAttempts: number },
  isOfClass = false,
): Connection => {
  let socket: Socket | undefined;
  let status: SocketStatus | undefined;

  const open = (query: Readonly<Record<string, string | undefined>> | undefined): Socket => {
    const opened = initSocketIo(`${getSocketBaseUrl()}${path}`, {
      ...limits,
      reconnection: true,
      reconnectionDelay: 100,
      reconnectionDelayMax: 1000,
      transports: getSocketIoTransport(),
      withCredentials: true,
      query,
    });
    // Runs before those who listen for one event: they get records as a request gives them.
    opened.onAny((_event, ...data: readonly unknown[]) => {
      for (const item of data) readNulls(item);
    });
    opened.on('connect', () => {
      status = 'connected';
    });
    // The library knocks each second, for as long as nobody opens.
    opened.on('connect_error', () => {
      if (!isServiceInTrouble()) return;
      opened.disconnect();
      const classTurns = interval(CLASS_PATIENCE).pipe(filter(() => opened.hasListeners('updated')));
      merge(serviceReturns, isOfClass ? classTurns : NEVER)
        .pipe(take(1))
        .subscribe(() => opened.connect());
    });
    opened.on('disconnect', (reason) => {
      status = 'disconnected';
      // A server that restarts says goodbye, which the library takes as final.
      if (reason === 'io server disconnect') setTimeout(() => opened.connect(), RETURN_AFTER);
    });
    return opened;
  };

  return {
    getSocket: (query) => {
      socket ??= open(query);
      return socket;
    },
    getStatus: () => status,
  };
};

const UNLIMITED = { timeout: 30_000, reconnectionAttempts: Number.POSITIVE_INFINITY };

// The service spells it so.
const discussions = createConnection('/v1/learner/dicussions', UNLIMITED);
const memberLearningSession = createConnection('/v1/member/learning-session', UNLIMITED, true);
const learningSession = createConnection('/v1/learner/learning-session', UNLIMITED, true);
const lessonEdition = createConnection('/v1/member/lesson-edition', {
  timeout: 3000,
  reconnectionAttempts: 3,
});
const lessonGeneration = createConnection('/v1/member/lesson-generation', UNLIMITED);

export const getDiscussionSocket = discussions.getSocket;
export const getMemberLearningSessionSocket = memberLearningSession.getSocket;
export const getMemberSocketStatus = memberLearningSession.getStatus;
export const getLearningSessionSocket = learningSession.getSocket;
export const getLearningSessionSocketStatus = learningSession.getStatus;
export const getLessonEditionSocket = lessonEdition.getSocket;
export const getLessonEditionSocketStatus = lessonEdition.getStatus;
export const getLessonGenerationSocket = lessonGeneration.getSocket;
export const getLessonGenerationSocketStatus = lessonGeneration.getStatus;
