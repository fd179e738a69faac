export interface PictureOptions {
  /** The picture is cut and scaled to this size. */
  readonly width: number;
  readonly height: number;
  /** Only scaled, so that it fits into the size. */
  readonly keepsRatio?: boolean;
}

export interface ChosenImage {
  /** A file on phones, a data address in browsers. */
  readonly path: string;
  readonly width: number;
  readonly height: number;
  readonly mime: string;
  readonly size: number;
  /** It lies on a server already. */
  readonly url?: string;
}

/** Gives null when the user changed their mind. */
export type PickPicture = (options: PictureOptions) => Promise<ChosenImage | null>;
