import { answers } from './answers';

/** Whether the browser has a line. It asks the host of its own page, which lets itself be asked. */
export const hasLineTo = async (_serviceAddress: string): Promise<boolean> =>
  navigator.onLine && answers(window.location.href.replace(/[?#].*/, ''));
