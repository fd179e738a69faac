export interface FileInfo {
  readonly exists: boolean;
  /** Bytes, 0 when unknown. */
  readonly size: number;
}
