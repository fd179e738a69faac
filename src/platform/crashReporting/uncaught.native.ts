type Report = (error: unknown, details: Readonly<Record<string, unknown>>) => void;

interface PhoneEngine {
  readonly ErrorUtils?: {
    getGlobalHandler(): (error: unknown, isFatal?: boolean) => void;
    setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
  };
  readonly HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      readonly allRejections: boolean;
      readonly onUnhandled: (id: number, error: unknown) => void;
    }): void;
  };
}

/** Hands on what no code catches. The phone then does what it does anyway, which may be to end the app. */
export const reportUncaught = (report: Report, settleReports: () => Promise<unknown> | undefined): void => {
  const { ErrorUtils, HermesInternal } = globalThis as PhoneEngine;
  const handle = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    report(error, { isUncaught: true, isFatal });
    const endAsUsual = () => handle?.(error, isFatal);
    const settled = settleReports();
    if (settled) settled.then(endAsUsual);
    else endAsUsual();
  });
  // Development builds have a tracker of their own, which shows them on the screen.
  if (process.env.NODE_ENV !== 'production') return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => report(error, { isUncaught: true }),
  });
};
