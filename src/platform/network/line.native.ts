import { answers } from './answers';

/** Whether the phone has a line: then the service answers. */
export const hasLineTo = (serviceAddress: string): Promise<boolean> => answers(serviceAddress);
