/**
 * Listens on the window for errors and promise rejections that no code handled, and passes them to
 * `report` marked as uncaught.
 */
type Report = (error: unknown, details: Readonly<Record<string, unknown>>) => void;

/** Hands on what no code catches. */
export const reportUncaught = (report: Report, _settleReports?: unknown): void => {
  // Some error events carry no error object; their message is reported instead.
  window.addEventListener('error', ({ error, message }) => report(error ?? message, { isUncaught: true }));
  window.addEventListener('unhandledrejection', ({ reason }) => report(reason, { isUncaught: true }));
};
