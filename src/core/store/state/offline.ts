import type { Map, OrderedMap } from 'immutable';
import type { Ms } from '@/core/model/records/common';

export type DownloadFailure = 'line' | 'room' | 'other';

/** A media file that waits to be downloaded. */
export interface QueuedFile {
  readonly fileUrl: string;
  readonly fileExtension?: string;
  /** The lessons, tracks, configurations ... that need it. */
  readonly ids: readonly string[];
  readonly priority?: boolean;
  /** Bytes, 0 until they are known. */
  readonly size?: number;
  /** Why it didn't come when it was last asked for. */
  readonly failure?: DownloadFailure;
}

/** A file as the phone's table has it. */
export interface MirroredFile extends StoredFile {
  readonly url: string;
  readonly state: 'waiting' | 'here' | 'unpacked' | 'refused';
  readonly failure?: DownloadFailure;
}

/** A downloaded media file. */
export interface StoredFile {
  readonly localFileName: string;
  readonly fileExtension?: string;
  readonly ids: readonly string[];
  readonly priority: boolean;
  /** Bytes, 0 when unknown. */
  readonly size: number;
  readonly date: Ms;
}

export interface OfflineFilesState {
  readonly files: Map<string, StoredFile>;
  readonly filesInError: Map<string, true>;
  readonly filesToDownload: OrderedMap<string, QueuedFile>;
  readonly priorityFilesToDownload: OrderedMap<string, QueuedFile>;
  /** Bytes of the stored files that are not priority files. */
  readonly cacheSizeUsed: number;
}

export interface FilesState {
  /** Bytes; absent: the organisation's setting applies. */
  readonly offlineCacheSize?: number;
  /** Where packaged courses lie unpacked, by their addresses. */
  readonly unzippedDirs: Map<string, { readonly dir: string }>;
}
