import { type ComponentType, type ReactElement, useLayoutEffect, useState } from 'react';
import { restPresses } from '@/platform/userInput/pressRest';
import { FailureBoundary } from './FailureBoundary';
import { ScreenLoading } from './ScreenLoading';

type ScreenModule = { readonly default: ComponentType<never> };

/** A screen that is a download of its own. */
class ScreenDownload {
  component: ComponentType<object> | undefined;
  private loading: Promise<void> | undefined;

  constructor(private readonly load: () => Promise<ScreenModule>) {}

  /** Fetches the screen once; a failed download may be tried again. */
  readonly fetch = (): Promise<void> => {
    this.loading ??= this.load().then(
      (module) => {
        this.component = module.default as ComponentType<object>;
      },
      (error: unknown) => {
        this.loading = undefined;
        throw error;
      },
    );
    return this.loading;
  };
}

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 5000;
/** A line that comes back within this time is not worth a word. */
const PATIENCE = 4000;

/** While a screen is on its way. It is given `onRetry` once there seems to be no line. */
export type WaitingScreen = ComponentType<{ readonly onRetry?: () => void }>;

interface ScreenLoaderProps {
  readonly download: ScreenDownload;
  readonly props: object;
  readonly Waiting: WaitingScreen;
  readonly isExtra: boolean;
}

/** Shows a screen as soon as it is there. Without a line it tries again and again, and at once when the user asks. */
const ScreenLoader = ({ download, props, Waiting, isExtra }: ScreenLoaderProps) => {
  const [isLoaded, setIsLoaded] = useState(download.component !== undefined);
  const [isLost, setIsLost] = useState(false);
  const [round, setRound] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the screen is a new step once more when it comes.
  useLayoutEffect(() => {
    if (!isExtra) restPresses();
  }, [isExtra, isLoaded]);

  // Before the frames around it ask the service for anything: a browser has few connections, and nothing shows without it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new round begins when the user asks for it.
  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let isGone = false;
    const start = Date.now();
    const attempt = (pause: number): void => {
      download.fetch().then(
        () => !isGone && setIsLoaded(true),
        () => {
          if (isGone) return;
          if (Date.now() - start + pause >= PATIENCE) setIsLost(true);
          timer = setTimeout(attempt, pause, Math.min(pause * 2, LONGEST_PAUSE));
        },
      );
    };
    attempt(FIRST_PAUSE);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [download, round]);

  const retry = (): void => {
    setIsLost(false);
    setRound(round + 1);
  };
  const Screen = download.component;
  return (
    <FailureBoundary>
      {isLoaded && Screen ? <Screen {...props} /> : <Waiting {...(isLost && { onRetry: retry })} />}
    </FailureBoundary>
  );
};

export interface LazyScreen<Props extends object = object> {
  (props: Props): ReactElement;
  /** Fetches the screen ahead, so that it opens at once and without a line. */
  readonly preload: () => Promise<void>;
}

const createLazy = <Props extends object>(
  load: () => Promise<ScreenModule>,
  look: Pick<ScreenLoaderProps, 'Waiting' | 'isExtra'>,
): LazyScreen<Props> => {
  const download = new ScreenDownload(load);
  return Object.assign(
    (props: Props): ReactElement => <ScreenLoader download={download} props={props} {...look} />,
    { preload: download.fetch },
  );
};

/** `lazyScreen(() => import('./TrackScreen'))` is a component whose code comes when it is first shown. */
export const lazyScreen = <Props extends object = object>(
  load: () => Promise<ScreenModule>,
  Waiting: WaitingScreen = ScreenLoading,
): LazyScreen<Props> => createLazy(load, { Waiting, isExtra: false });

/** The same for what a screen can do without for a moment: whoever presses something else meanwhile is heard. */
export const lazyExtra = <Props extends object = object>(
  load: () => Promise<ScreenModule>,
  Waiting: WaitingScreen = () => null,
): LazyScreen<Props> => createLazy(load, { Waiting, isExtra: true });
