import { Subject } from 'rxjs';
import type { AppState } from '@/core/store/state/AppState';

/**
 * Whose it is. A session is a user, an organisation and the moment of the sign-in. Whatever takes time (a request, a
 * write to the device, a record that waits to be sent) notes the session that it began in, and asks at its end whether
 * that one still holds.
 */
export interface Session {
  /** Not known yet right after a start with a token alone. */
  readonly userId: string | undefined;
  /** Not known until somebody with several organisations has chosen one. */
  readonly ownerId: string | null;
  /** In ms; no two sessions of a device have the same. */
  readonly startedAt: number;
}

let current: Session | null = null;
let lastStart = 0;
let keptStart: number | undefined;
let announced: Session | null = null;
let refused: Session | null = null;
const changes = new Subject<Session | null>();

/** Tells of each session that begins, and of each end (with null), once the store holds it. */
export const sessionChanges = changes.asObservable();

const begin = (userId: string | undefined, ownerId: string | null): Session => {
  lastStart = keptStart ?? Math.max(Date.now(), lastStart + 1);
  keptStart = undefined;
  return { userId, ownerId, startedAt: lastStart };
};

/** The session that the device kept goes on: the next one to begin is no new one. */
export const resumeSession = (startedAt: number | undefined): void => {
  keptStart = startedAt;
};

/** The session that holds now; null while nobody is signed in. */
export const getSession = (): Session | null => current;

/** What the store says decides. The store calls this for each new state, before anybody else hears of it. */
export const followState = ({ userProfile, appContextNatif }: AppState): void => {
  if (!userProfile?.token) {
    current = null;
    return;
  }
  const userId = userProfile._id ?? current?.userId;
  // Between two organisations none is chosen: the session lasts until the next one is.
  const ownerId = appContextNatif?._ownerMemberId ?? current?.ownerId ?? null;
  const isOther =
    !current ||
    (current.userId !== undefined && current.userId !== userId) ||
    (current.ownerId !== null && current.ownerId !== ownerId);
  if (isOther) current = begin(userId, ownerId);
  else if (current && (current.userId !== userId || current.ownerId !== ownerId))
    current = { ...current, userId, ownerId };
};

export const isSameSession = (one: Session | null, other: Session | null): boolean =>
  one?.startedAt === other?.startedAt;

/** The last session, if it ended because the service no longer takes it: its user has not left then. */
export const getRefusedSession = (): Session | null => refused;

export const wasSessionRefused = (): boolean => Boolean(refused);

export const noteSessionEnd = (session: Session, isRefusal: boolean): void => {
  refused = isRefusal ? session : null;
};

/** Says aloud what changed since the last call. */
export const announceSession = (): void => {
  const isKnown = isSameSession(current, announced);
  announced = current;
  if (!isKnown) changes.next(current);
};

/** Whose work the journal keeps: the same person finds it again at the next sign-in, and nobody else. */
export const getWorkOwner = (session: Session | null): string | null =>
  session?.userId ? `${session.userId}@${session.ownerId ?? ''}` : null;
