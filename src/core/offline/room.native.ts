import { isFullyAchieved } from '@/core/model/progress/achievement';
import { selectAllActiveLessons } from '@/core/model/progress/ownRecords';
import type { AppState } from '@/core/store/state/AppState';
import { getMaxAllowedCacheSize } from './cacheSize';
import { getDiskLeft, removeCopies } from './disk.native';
import { fileChanges } from './fileChanges';
import {
  giveUpFiles,
  type KeptFile,
  type Learner,
  measureUsage,
  type NextFile,
  NO_USAGE,
  type Reach,
  readEvictable,
  type Usage,
} from './fileTable.native';
import { withOfflineDatabase } from './offlineDatabase.native';
import { isShown } from './shownCourses.native';
import { getRunning } from './transfer.native';

export const readLearner = (state: AppState, holder: string): Learner => {
  const records = [...selectAllActiveLessons(state)];
  const having = (isFinished: boolean) =>
    records.filter(([, record]) => isFullyAchieved(record) === isFinished).map(([lessonId]) => lessonId);
  return { holder, begun: having(false), finished: having(true) };
};

/** The first files that free enough together, without those that turn out to be spared by the larger ones behind them. */
const choose = (files: readonly KeptFile[], bytes: number): readonly KeptFile[] => {
  let missing = bytes;
  const chosen: KeptFile[] = [];
  for (const file of files) {
    if (missing <= 0) break;
    chosen.push(file);
    missing -= file.size ?? 0;
  }
  if (missing > 0) return [];
  return chosen.filter(({ size }) => {
    const isSpared = (size ?? 0) + missing <= 0;
    if (isSpared) missing += size ?? 0;
    return !isSpared;
  });
};

/** Which files may come, and which have to go for them. */
export class Room {
  private usage: Usage = NO_USAGE;
  private last: Promise<unknown> = Promise.resolve();
  /** The sizes of what is on its way. */
  private readonly coming = new Map<string, number>();

  constructor(private readonly getState: () => AppState) {}

  private get diskLeft(): number {
    return getDiskLeft() - [...this.coming.values()].reduce((total, size) => total + size, 0);
  }

  private get left(): number {
    return getMaxAllowedCacheSize(this.getState()) - this.usage.used;
  }

  private readonly count = (bytes: number): void => {
    this.usage = { ...this.usage, used: this.usage.used + bytes };
  };

  /** Two files must not count on the same room. */
  private readonly inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const result = this.last.then(work);
    this.last = result.catch(() => {});
    return result;
  };

  private readonly free = async (files: readonly KeptFile[]): Promise<void> => {
    if (!files.length) return;
    const addresses = files.map(({ address }) => address);
    // The row first: a file that nobody knows goes at the next start, one that is missing would be shown.
    await withOfflineDatabase((database) => giveUpFiles(database, addresses));
    await removeCopies(files.map(({ name }) => name));
    for (const { size } of files) this.count(-(size ?? 0));
    fileChanges.next(addresses);
  };

  private readonly readFreeable = async (learner: Learner): Promise<readonly KeptFile[]> => {
    const files = await withOfflineDatabase((database) => readEvictable(database, learner));
    return files.filter(({ address }) => !getRunning().includes(address) && !isShown(address));
  };

  /** Counts anew, and lets go what is more than the learner allows. */
  readonly tidy = (learner: Learner): Promise<void> =>
    this.inTurn(async () => {
      this.usage = await withOfflineDatabase((database) => measureUsage(database, learner));
      if (this.left >= 0) return;
      const files = await this.readFreeable(learner);
      const chosen = choose(files, -this.left);
      await this.free(chosen.length ? chosen : files);
    });

  /** More is here than the learner allows: what is still on its way can go once it has come. */
  get isExceeded(): boolean {
    return this.left < 0;
  }

  /**
   * Others make room for everything, finished lessons for what isn't finished, and what nobody has opened for what somebody
   * waits for.
   */
  readonly getReach = (): Reach => {
    const { others, finished, unopened } = this.usage;
    const disk = Math.max(0, this.diskLeft);
    const usual = Math.min(disk, Math.max(0, this.left));
    return {
      urgent: disk + others + finished + unopened,
      usual: usual + others + finished,
      finished: usual + others,
    };
  };

  /** False where not enough may go. */
  private readonly clear = async (file: NextFile, bytes: number, learner: Learner): Promise<boolean> => {
    if (bytes <= 0) return true;
    const mayGo = ({ isOwn, isFinished, isBegun }: KeptFile): boolean =>
      !isOwn || (file.isUrgent ? !isBegun : isFinished > 0 && !file.isFinished);
    const chosen = choose((await this.readFreeable(learner)).filter(mayGo), bytes);
    await this.free(chosen);
    return chosen.length > 0;
  };

  /** Keeps room for a file that begins to arrive. False where there is none. */
  readonly take = (file: NextFile, size: number, learner: Learner): Promise<boolean> =>
    this.inTurn(async () => {
      const isCounted = !file.isUrgent;
      // One that begins anew has had its room already.
      if (isCounted && file.state === 'arriving') this.count(-(file.size ?? 0));
      this.coming.delete(file.address);
      const missing = Math.max(isCounted ? size - this.left : 0, size - this.diskLeft);
      if (!(await this.clear(file, missing, learner))) return false;
      if (isCounted) this.count(size);
      this.coming.set(file.address, size);
      return true;
    });

  /** The same for the rest of one that is here in part, or packed. */
  readonly takeMore = (file: NextFile, size: number, learner: Learner): Promise<boolean> =>
    this.inTurn(async () => {
      this.coming.delete(file.address);
      if (!(await this.clear(file, size - this.diskLeft, learner))) return false;
      this.coming.set(file.address, size);
      return true;
    });

  /** It has come, or doesn't. */
  readonly release = (address: string): void => {
    this.coming.delete(address);
  };
}
