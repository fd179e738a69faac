import type { Ms } from '@/core/model/records/common';
import { isServiceInTrouble } from '@/core/store/request/serviceTrouble';

/** How long a host is left alone that doesn't answer: longer each time. */
const FIRST_REST = 250;
const LONGEST_REST = 15_000;
/** Its return ends the rest. */
const REST_IN_TROUBLE = 5 * 60_000;

interface Rest {
  readonly until: Ms;
  readonly length: Ms;
}

/** Where a file comes from. Phones may refuse what isn't encrypted: that is another host. */
export const getHost = (address: string): string =>
  /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase() ?? '';

/** Which hosts give files at the moment. */
export class Hosts {
  private readonly resting = new Map<string, Rest>();
  private readonly answers = new Map<string, Ms>();

  /** The clock may have been put back meanwhile. */
  readonly isResting = (host: string): boolean => {
    const { until = 0, length = 0 } = this.resting.get(host) ?? {};
    const left = until - Date.now();
    return left > 0 && left <= length;
  };

  readonly listResting = (): readonly string[] => [...this.resting.keys()].filter(this.isResting);

  /** The last that was heard of it was a failure. */
  readonly isDoubtful = (host: string): boolean => this.resting.has(host);

  readonly noteFile = (host: string): void => {
    this.answers.set(host, Date.now());
    this.resting.delete(host);
  };

  /** It doesn't give the file, but it is there. */
  readonly noteAnswer = (host: string): void => void this.resting.delete(host);

  readonly noteFailure = (host: string): void => {
    const longest = isServiceInTrouble() ? REST_IN_TROUBLE : LONGEST_REST;
    const length = Math.min(longest, (this.resting.get(host)?.length ?? FIRST_REST / 2) * 2);
    this.resting.set(host, { until: Date.now() + length, length });
  };

  readonly hasGivenFileSince = (host: string, moment: Ms): boolean => (this.answers.get(host) ?? 0) > moment;

  /** The line may be another one by now. */
  readonly wake = (): void => this.resting.clear();

  /** In how many ms the first of them may be asked again. */
  readonly getShortestRest = (): Ms =>
    Math.min(
      ...this.listResting().map((host) =>
        Math.max(FIRST_REST, (this.resting.get(host)?.until ?? 0) - Date.now()),
      ),
    );
}
