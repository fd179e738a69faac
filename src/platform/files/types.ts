export interface FileInfo {
  readonly exists: boolean;
  /** Bytes, 0 when unknown. */
  readonly size: number;
}

export interface FolderSize {
  /** Files, in the folders of a folder too. */
  readonly count: number;
  /** Bytes. */
  readonly size: number;
}

/** The rest of a file that is here in part. */
export interface DownloadWish {
  /** The bytes that are here already, of the version named by `mark`. */
  readonly from: number;
  readonly mark: string;
  readonly signal: AbortSignal;
}

/** What a host announces of a file. */
export interface Download {
  readonly status: number;
  /** Where the bytes that come belong in the file. */
  readonly from: number;
  /** Of the whole file in bytes; absent where nobody says it. */
  readonly size?: number;
  /** Names this version of the file; empty where it has no name. */
  readonly mark: string;
  readonly type: string;
  /** Adds to the end of a file what comes, as it comes. */
  readonly writeTo: (path: string) => Promise<void>;
  /** For whoever doesn't want what is announced. */
  readonly decline: () => void;
}
