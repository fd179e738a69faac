import { call } from './call';

/** The host of the app's own page lets itself be asked. */
const callHost = () => call(window.location.href.replace(/[?#].*/, ''));

/** Whether the browser has a line. */
export const hasLineTo = async (_serviceAddress: string): Promise<boolean> =>
  navigator.onLine && (await callHost()) === 'answer';

/** Whether there is surely none. A slow one may still bring what is on its way. */
export const isLineLost = async (): Promise<boolean> => !navigator.onLine || (await callHost()) === 'failure';
