import type { QueuedFile } from '@/core/store/state/offline';

/** A file that has come. */
export interface DownloadResult extends QueuedFile {
  readonly localFileName: string;
  /** Bytes, 0 when unknown. */
  readonly size: number;
}
