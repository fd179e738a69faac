import { call } from './call';

/** Whether the phone has a line: then the service answers. */
export const hasLineTo = async (serviceAddress: string): Promise<boolean> =>
  (await call(serviceAddress)) === 'answer';
