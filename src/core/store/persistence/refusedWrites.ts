import { Subject } from 'rxjs';
import { captureException } from '@/platform/crashReporting/crashReporting';

const refusals = new Subject<void>();
let hasReported = false;

/** Tells of each write that the device refused: it is full, or its storage is damaged. */
export const refusedWrites = refusals.asObservable();

export const wasWriteRefused = (): boolean => hasReported;

export const tellRefusedWrite = (error: unknown): void => {
  if (!hasReported) captureException(error, { during: 'a write to the device' });
  hasReported = true;
  refusals.next();
};
