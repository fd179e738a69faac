import { Subscription } from 'rxjs';
import { getSession, getWorkOwner, sessionChanges } from '@/core/session/session';
import { isRefusal } from '@/core/store/request/errorHandlers';
import {
  hasServiceAnsweredSince,
  isServiceInTrouble,
  serviceReturns,
} from '@/core/store/request/serviceTrouble';
import type { AppStore } from '@/core/store/store';
import { subscribeToAppState } from '@/platform/appState/appState';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo } from '@/platform/files/files';
import { getMaxAllowedCacheSize } from './cacheSize';
import { removeCopies } from './disk.native';
import { BadPackage, Declined, NoRoom, planNextTry, Refusal } from './failures';
import { compareWithDisk, removeGoing } from './fileCare.native';
import { fileChanges } from './fileChanges';
import * as table from './fileTable.native';
import { getHost, Hosts } from './hosts';
import { getPlace } from './localCopies';
import { createMirror } from './mirror.native';
import { withOfflineDatabase } from './offlineDatabase.native';
import { adoptPackages, releaseFinished } from './owners.native';
import { unpack } from './packages.native';
import { Room, readLearner } from './room.native';
import * as transfers from './transfer.native';

const AT_ONCE = 4;
/** Films leave a way for all that is small. */
const FILMS_AT_ONCE = 2;

/** Room may come free without anybody telling. */
const LONGEST_PAUSE = 60_000;
const SHORTEST_PAUSE = 250;
const READING_PAUSE = 5000;

const isFilm = ({ extension }: table.FileRow): boolean => extension === 'mp4' || extension === 'zip';

/** Brings what the table wants, for as long as somebody is signed in. */
export class Keeper {
  private isStopped = false;
  /** Other files are wanted than those that were planned, or there is other room. */
  private isStale = true;
  private plan: readonly table.NextFile[] = [];
  private learner: table.Learner = { holder: '', begun: [], finished: [] };
  private readonly films = new Set<string>();
  private readonly hosts = new Hosts();
  private readonly listening = new Subscription();
  private readonly mirror: ReturnType<typeof createMirror>;
  private readonly room: Room;
  private isCalled = false;
  private wake = (): void => {};

  constructor(private readonly store: Pick<AppStore, 'dispatch' | 'getState'>) {
    this.mirror = createMirror(store.dispatch, this.getHolder);
    this.room = new Room(store.getState);
  }

  readonly start = (): void => {
    this.listening.add(
      fileChanges.subscribe((change) => {
        this.isStale = true;
        this.hosts.wake();
        this.mirror.follow(change);
        this.call();
      }),
    );
    // What is on its way belongs to the one who was here.
    this.listening.add(
      sessionChanges.subscribe(() => {
        void transfers.stopTransfers();
        fileChanges.next('many');
      }),
    );
    this.listening.add(
      serviceReturns.subscribe(() => {
        this.hosts.wake();
        this.call();
      }),
    );
    // The phone may be in another network by now.
    this.listening.add(
      subscribeToAppState((state) => {
        if (state !== 'active') return;
        this.hosts.wake();
        this.call();
      }),
    );
    void this.run();
  };

  readonly stop = (): void => {
    this.isStopped = true;
    this.listening.unsubscribe();
    this.mirror.stop();
    void transfers.stopTransfers();
    this.call();
  };

  private readonly getHolder = (): string | null => getWorkOwner(getSession());

  private readonly call = (): void => {
    this.isCalled = true;
    this.wake();
  };

  /** Until something has changed, or the time is over. */
  private readonly rest = async (longest: number): Promise<void> => {
    if (!this.isCalled)
      await new Promise<void>((done) => {
        const timer = Number.isFinite(longest) ? setTimeout(done, longest) : undefined;
        this.wake = () => {
          clearTimeout(timer);
          done();
        };
      });
    this.isCalled = false;
  };

  private readonly begin = async (): Promise<void> => {
    await transfers.stopTransfers();
    await compareWithDisk();
    const [holder, state] = [this.getHolder(), this.store.getState()];
    if (holder) await withOfflineDatabase((database) => adoptPackages(database, holder));
    // Where no room is granted at all, a lesson that was learned stays whole.
    if (holder && getMaxAllowedCacheSize(state)) {
      const { finished } = readLearner(state, holder);
      await withOfflineDatabase((database) => releaseFinished(database, holder, finished));
    }
    this.mirror.follow('many');
  };

  private readonly run = async (): Promise<void> => {
    let isCompared = false;
    while (!this.isStopped) {
      let pause = READING_PAUSE;
      try {
        if (!isCompared) {
          await this.begin();
          isCompared = true;
        }
        pause = await this.work();
      } catch (error) {
        // Without its table the phone brings nothing, and deletes nothing. It is read again.
        captureException(error);
        this.isStale = true;
      }
      await this.rest(pause);
    }
  };

  /** Begins as much as may run side by side. Gives the time after which there may be more to do. */
  private readonly work = async (): Promise<number> => {
    const holder = this.getHolder();
    if (!holder) return Number.POSITIVE_INFINITY;
    if (this.isStale || this.room.isExceeded) {
      this.isStale = false;
      this.plan = [];
      this.learner = readLearner(this.store.getState(), holder);
      await removeGoing();
      await this.room.tidy(this.learner);
    }
    while (!this.isStopped && transfers.getRunning().length < AT_ONCE) {
      const file = await this.takeNext();
      if (!file) return this.getPause(holder);
      transfers
        .runTransfer(file.address, (signal) => this.bring(file, signal))
        .then(this.call, captureException);
    }
    // Each one that ends calls, unless the table couldn't take its end.
    return LONGEST_PAUSE;
  };

  private readonly getPause = async (holder: string): Promise<number> => {
    const { count, next } = await withOfflineDatabase((database) => table.readWaiting(database, holder));
    if (!count) return Number.POSITIVE_INFINITY;
    const untilNext = next === null ? LONGEST_PAUSE : next - Date.now();
    return Math.max(SHORTEST_PAUSE, Math.min(this.hosts.getShortestRest(), untilNext, LONGEST_PAUSE));
  };

  /**
   * A host that has just failed is asked for what hasn't failed, or not for the longest time: a few files that can't be had
   * would keep all others of the host away.
   */
  private readonly findProbe = (
    next: table.NextFile,
    ready: readonly table.NextFile[],
  ): table.NextFile | undefined => {
    const host = getHost(next.address);
    const isAsked = transfers.getRunning().some((running) => getHost(running) === host);
    if (isAsked || !this.hosts.isDoubtful(host)) return undefined;
    return ready
      .filter((file) => getHost(file.address) === host && !isFilm(file))
      .reduce((oldest, file) => (file.failedAt < oldest.failedAt ? file : oldest), next);
  };

  private readonly choose = (): table.NextFile | undefined => {
    const running = transfers.getRunning();
    const ready = this.plan.filter(
      ({ address }) => !running.includes(address) && !this.hosts.isResting(getHost(address)),
    );
    const small = this.films.size >= FILMS_AT_ONCE ? ready.find((file) => !isFilm(file)) : undefined;
    const next = small ?? ready[0];
    return next && (this.findProbe(next, ready) ?? next);
  };

  private readonly takeNext = async (): Promise<table.NextFile | undefined> => {
    if (!this.choose())
      this.plan = await withOfflineDatabase((database) =>
        table.readNextFiles(database, {
          learner: this.learner,
          reach: this.room.getReach(),
          restingHosts: this.hosts.listResting(),
          underWay: transfers.getRunning(),
        }),
      );
    const file = this.choose();
    this.plan = this.plan.filter((other) => other !== file);
    return file;
  };

  /** Before anything of a file lies on the phone: it has to fit, and somebody has to want it still. */
  private readonly expect = async (file: table.NextFile, announced: table.Arrival): Promise<void> => {
    const { address } = file;
    const size = announced.size ?? 0;
    if (!(await this.room.take(file, size, this.learner))) {
      await withOfflineDatabase((database) => table.noteTooLarge(database, address, size));
      throw new NoRoom('There is no room for it');
    }
    if (!(await withOfflineDatabase((database) => table.noteArrival(database, address, announced))))
      throw new Declined('Nobody wants it any more');
    if (file.lacksRoom) this.mirror.follow([address]);
  };

  /** What is here already in part, or packed, needs more. */
  private readonly expectMore = async (file: table.NextFile, size: number): Promise<void> => {
    if (!(await this.room.takeMore(file, size, this.learner)))
      throw new NoRoom('There is no room for the rest');
  };

  private readonly noteAnswer = async ({ address, nextTry }: table.NextFile): Promise<void> => {
    this.hosts.noteFile(getHost(address));
    if (!nextTry) return;
    await withOfflineDatabase((database) => table.noteAnswer(database, address));
    this.mirror.follow([address]);
  };

  private readonly bring = async (file: table.NextFile, signal: AbortSignal): Promise<void> => {
    const { address } = file;
    const askedAt = Date.now();
    if (isFilm(file)) this.films.add(address);
    try {
      const name = await transfers.bringFile(file, {
        signal,
        onAnswer: () => this.noteAnswer(file),
        onAnnounced: (announced) => this.expect(file, announced),
        onContinued: (rest) => this.expectMore(file, rest),
      });
      await this.enter(file, name);
    } catch (error) {
      if (!signal.aborted) await this.postpone(file, error, askedAt);
    } finally {
      this.films.delete(address);
      this.room.release(address);
      if (!this.isStopped) this.mirror.follow([address]);
    }
  };

  /** A whole file gets its place in the table, a packaged course once it is unpacked. */
  private readonly enter = async (file: table.NextFile, name: string): Promise<void> => {
    const { address } = file;
    const { size } = await getFileInfo(getPlace(name));
    const whole = name.endsWith('.zip')
      ? await unpack(name, (bytes) => this.expectMore(file, bytes))
      : { state: 'here' as const, name, size };
    const isWanted = await withOfflineDatabase((database) =>
      table.noteWhole(database, { address, name }, whole),
    );
    if (!isWanted) await removeCopies([whole.name]);
    if (whole.name !== name) await removeCopies([name]);
  };

  private readonly postpone = async (
    file: table.NextFile,
    error: unknown,
    askedAt: number,
  ): Promise<void> => {
    const { address } = file;
    const host = getHost(address);
    const since = file.failedAt || askedAt;
    // Somebody waits for a packaged course, and its host may well give small files on a line that loses large ones.
    const doOthersCome = file.extension !== 'zip' && this.hosts.hasGivenFileSince(host, since);
    const hasLine = hasServiceAnsweredSince(since);
    const next = planNextTry(file, error, { now: Date.now(), doOthersCome, hasLine });
    const lacksRoom = error instanceof NoRoom;
    await withOfflineDatabase((database) =>
      next.isHopeless
        ? table.refuse(database, address, error instanceof BadPackage)
        : table.postpone(database, address, { ...next, lacksRoom }),
    );
    if (next.isHopeless) await removeCopies([file.name]);
    const isInTrouble = error instanceof Refusal && !isRefusal(error.status) && isServiceInTrouble();
    const hasAnswered = !isInTrouble && [Refusal, Declined, BadPackage].some((kind) => error instanceof kind);
    if (hasAnswered || doOthersCome) this.hosts.noteAnswer(host);
    else this.hosts.noteFailure(host);
  };
}
