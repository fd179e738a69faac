import type { Iso, Ms } from '@/core/model/records/common';

/** State of a slice's last request. */
export type LoadingStatus = 'loading' | 'loading-success' | 'loading-error' | null;

/** How far a list has been read: the next request for it goes on from there. */
export interface Cursor {
  /** The newest date among its records; null when it has to be read from the start. */
  readonly since: Iso | null;
  /** The language in which it was read. Absent in what earlier versions kept. */
  readonly locale?: string;
}

/** Of a list whose changes don't tell what is gone: only a reading from the start does. */
export interface WholeCursor extends Cursor {
  /** When it was last read so. Absent in what earlier versions kept. */
  readonly wholeAt?: Ms;
}
