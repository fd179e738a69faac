import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import type { Data, Stored } from './data';

const DISCUSSIONS = '/v1/learner/dicussions';
const ROOM_KEYS = ['_discussionId', '_lessonId', '_lessonSessionId', '_tipsId', 'timelineActionCommonId'];

type Join = Readonly<Record<string, unknown>>;

const getRoom = (source: Join): string | undefined => {
  const key = ROOM_KEYS.find((name) => source[name]);
  return key && `${key}/${source[key]}`;
};

/** The event server: what others write appears at once. */
export class Events {
  private readonly server: Server;

  constructor(http: HttpServer, data: Data) {
    this.server = new Server(http, { cors: { origin: true, credentials: true } });

    this.server.of(DISCUSSIONS).on('connection', (socket) => {
      socket.on('join-discussion', (join: Join, acknowledge?: (discussions: readonly Stored[]) => void) => {
        const room = getRoom(join);
        if (room) socket.join(room);
        acknowledge?.(
          data.getKept('discussion').filter((discussion) => room && getRoom(discussion) === room),
        );
      });
      socket.on('sync-discussions', (join: Join, acknowledge?: (removed: readonly object[]) => void) => {
        const since = Number(join.lastSyncTimestamp) || 0;
        acknowledge?.(data.records.removedComments.filter(({ date }) => date > since));
      });
      socket.on('leave-discussion', (join: Join) => {
        const room = getRoom(join);
        if (room) socket.leave(room);
      });
    });

    for (const name of [
      '/v1/learner/learning-session',
      '/v1/member/learning-session',
      '/v1/member/lesson-edition',
    ])
      this.server.of(name);
  }

  sendDiscussion(discussion: Stored): void {
    const room = getRoom(discussion);
    if (room) this.server.of(DISCUSSIONS).to(room).emit('updated', discussion);
  }

  sendToAll(event: string, payload: object): void {
    this.server.of(DISCUSSIONS).emit(event, payload);
  }

  send(namespace: string, room: string, event: string, payload: unknown): void {
    this.server.of(namespace).to(room).emit(event, payload);
  }

  close(): void {
    this.server.disconnectSockets(true);
  }
}
