/*
 * Pushes changes in discussions and lesson sessions to connected clients through a Socket.IO
 * server on top of the given HTTP server. Discussion sockets are chosen by testing the joins they
 * have made against the discussion at the moment of sending; session sockets are found through the
 * Socket.IO room named after the session id. Handlers read the current state from the shared data
 * and pass this object on to the session functions, which can so send in turn. Incoming messages
 * are of unknown shape and are narrowed before use.
 */
import type { Server as HttpServer, IncomingMessage } from 'node:http';
import { type Namespace, Server, type Socket } from 'socket.io';
import type { LessonSession } from '../src/core/model/records/tracks';
import { writeAddresses } from './content/media';
import type { Data, Fields, Stored } from './data';
import { getRemovals, getRoom, isInRoom, type Join } from './discussions';
import { changeStatus, findSession, writeSession } from './sessions';

const DISCUSSIONS = '/v1/learner/dicussions';
const LEARNERS = '/v1/learner/learning-session';
const PRESENTERS = '/v1/member/learning-session';
const EDITING = ['/v1/member/lesson-edition', '/v1/member/lesson-generation'];

type Acknowledge = (answer: readonly object[]) => void;

/** Without what changes from one message to the next, two joins of a room are equal. */
const getJoinKey = ({ token, lastSyncTimestamp, _ownerId, ...keys }: Join): string =>
  JSON.stringify(Object.entries(keys).sort());

/**
 * Ids in the join and its context, used as room names: { _lessonId: 'L', token: 't', context: {
 * type: 'x', _id: 'k' } } gives 'L' and 'k'.
 */
const getIds = (join: Join): readonly string[] =>
  Object.entries({ ...join, ...join.context })
    .filter(([key, value]) => /^(_id|_\w+Id|timelineActionCommonId)$/.test(key) && typeof value === 'string')
    .map(([, value]) => String(value));

/** Messages name files without their host, as the service's answers do before they leave. */
const fillMedia = <Message extends object>(socket: Socket, message: Message): Message => {
  // The host is the one this socket connected to, so the same message can differ between sockets.
  // The trip through JSON also makes a copy, leaving the kept record unchanged.
  const { host, 'x-forwarded-proto': scheme = 'http' } = socket.handshake.headers;
  return JSON.parse(writeAddresses(JSON.stringify(message), `${scheme}://${host}`));
};

const toFields = (message: unknown): Fields =>
  typeof message === 'object' && message !== null ? (message as Fields) : {};

/** A presenter names the session alone, the others name the room. */
const getSessionId = (message: unknown): string => {
  // If both are given, roomId wins.
  const { roomId, sessionId } = toFields(message);
  return typeof message === 'string' ? message : String(roomId ?? sessionId ?? '');
};

/** The event server: what others write appears at once. */
export class Events {
  private readonly server: Server;
  private readonly discussions: Namespace;
  /**
   * Learners must stay first: countLearners takes the first entry.
   */
  private readonly sessions: readonly Namespace[];
  /**
   * For each discussion socket its joins by join key; emitToRoom decides from these who hears a
   * message.
   */
  private readonly joins = new Map<Socket, Map<string, Join>>();

  constructor(
    http: HttpServer,
    private readonly data: Data,
    isWelcome: (request: IncomingMessage) => boolean,
  ) {
    // Origin true echoes the caller's origin, since browsers refuse a wildcard together with
    // credentials.
    this.server = new Server(http, {
      cors: { origin: true, credentials: true },
      // A false here ends the handshake before any connection handler runs.
      allowRequest: (request, decide) => decide(null, isWelcome(request)),
    });
    this.discussions = this.server.of(DISCUSSIONS);
    this.discussions.on('connection', (socket) => this.serveDiscussions(socket));
    this.sessions = [LEARNERS, PRESENTERS].map((name) => this.server.of(name));
    for (const namespace of this.sessions)
      namespace.on('connection', (socket) => this.serveSessions(socket, namespace.name));
    // These have no handlers, but Socket.IO turns away clients of a namespace that was never
    // created.
    for (const name of EDITING) this.server.of(name);
  }

  private serveDiscussions(socket: Socket): void {
    const rooms = new Map<string, Join>();
    this.joins.set(socket, rooms);
    socket.on('disconnect', () => this.joins.delete(socket));
    socket.on('join-discussion', (message: unknown, acknowledge?: Acknowledge) => {
      const join: Join = toFields(message);
      // The key leaves out the token, so joining again with a new one replaces the old join and
      // later checks use the new token.
      rooms.set(getJoinKey(join), join);
      // These rooms serve send(); discussion messages go by the remembered joins.
      socket.join([...getIds(join)]);
      acknowledge?.(fillMedia(socket, getRoom(this.data, join)));
    });
    for (const name of ['sync-discussions', 'coaching-sync'])
      socket.on(name, (message: unknown, acknowledge?: Acknowledge) => {
        acknowledge?.(getRemovals(this.data, toFields(message)));
      });
    socket.on('leave-discussion', (message: unknown) => {
      const join: Join = toFields(message);
      rooms.delete(getJoinKey(join));
      // Rooms that another join still needs are kept. With joins for lesson L and for L with page
      // N, leaving the second leaves only N.
      const kept = new Set([...rooms.values()].flatMap(getIds));
      for (const room of getIds(join)) if (!kept.has(room)) socket.leave(room);
    });
  }

  private serveSessions(socket: Socket, namespace: string): void {
    // Answers this socket alone; an unknown session gets no answer.
    const sendTo = (sessionId: string): void => {
      const session = findSession(this.data, sessionId);
      if (session)
        socket.emit('updated', fillMedia(socket, writeSession({ data: this.data, events: this }, session)));
    };
    const tellOthers = (sessionId: string): void => {
      const session = findSession(this.data, sessionId);
      if (session) this.sendSession(writeSession({ data: this.data, events: this }, session));
    };
    socket.on('join-lesson-session', (message: unknown) => {
      const sessionId = getSessionId(message);
      // Set before the others are told, because countLearners passes over watching sockets.
      socket.data.isWatching = toFields(message).isWidget === true;
      socket.join(sessionId);
      tellOthers(sessionId);
    });
    socket.on('leave-lesson-session', (message: unknown) => {
      // Leaves first, so that countLearners no longer finds this socket when the rest are told.
      socket.leave(getSessionId(message));
      tellOthers(getSessionId(message));
    });
    socket.on('fetch-lesson-session', (message: unknown) => sendTo(getSessionId(message)));
    // Only presenters may change the status, so learners' sockets get no handler for it.
    if (namespace !== PRESENTERS) return;
    socket.on('statusUpdate', (message: unknown) => {
      const { room, statusData } = toFields(message);
      changeStatus({ data: this.data, events: this }, String(room), toFields(statusData));
    });
  }

  /** Learners who are in the session's room now. */
  countLearners(sessionId: string): number {
    // Counts sockets, not people: three in the room, one of them a widget, gives 2, and someone
    // with two open tabs counts twice. A room nobody is in gives 0.
    const [learners] = this.sessions;
    return [...(learners?.adapter.rooms.get(sessionId) ?? [])].filter(
      (socketId) => !learners?.sockets.get(socketId)?.data.isWatching,
    ).length;
  }

  /**
   * Goes socket by socket instead of to the room at once, since fillMedia needs each one's host.
   */
  sendSession(session: LessonSession): void {
    for (const { adapter, sockets } of this.sessions)
      for (const socketId of adapter.rooms.get(session._id) ?? []) {
        const socket = sockets.get(socketId);
        socket?.emit('updated', fillMedia(socket, session));
      }
  }

  /** The new or changed entry stands first. */
  sendDiscussion(discussion: Stored): void {
    this.emitToRoom('updated', discussion, discussion);
  }

  /** The assistant while it writes. */
  sendStream(chat: Stored, stream: object): void {
    // The chat decides who hears it, the stream is what they get.
    this.emitToRoom('stream', chat, stream);
  }

  private emitToRoom(event: string, discussion: Stored, message: object): void {
    // A socket with several matching joins still gets the message once.
    for (const [socket, rooms] of this.joins)
      if ([...rooms.values()].some((join) => isInRoom(this.data, join, discussion)))
        socket.emit(event, fillMedia(socket, message));
  }

  /** To everybody: whoever asked for it may have left the room, and repeats the request until this comes. */
  sendRemoval(removal: object): void {
    this.discussions.emit('remove-comment', removal);
  }

  /**
   * Sends the message as given, without filling in media addresses.
   */
  send(namespace: string, room: string, event: string, message: unknown): void {
    this.server.of(namespace).to(room).emit(event, message);
  }

  disconnect(): void {
    // Covers the main namespace only, hence the loop over the others. The server keeps running and
    // accepts new connections.
    this.server.disconnectSockets(true);
    for (const name of [DISCUSSIONS, LEARNERS, PRESENTERS, ...EDITING])
      this.server.of(name).disconnectSockets(true);
  }

  /**
   * Also closes the HTTP server it was given.
   */
  close(): Promise<void> {
    return this.server.close();
  }
}
