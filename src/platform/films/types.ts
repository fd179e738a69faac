import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A film that the user made or chose, kept for good. */
export interface OwnFilm {
  /** Address of the kept file. */
  readonly address: string;
  /** In milliseconds. A recording lasts whole seconds. */
  readonly duration: number;
  /** Width over height. */
  readonly ratio: number;
}

export interface StillOptions {
  /** Pixels that the shorter side needs. */
  readonly side: number;
  /** Told the share that is done, from 0 to 1. */
  readonly onProgress?: (share: number) => void;
}

export interface FilmCameraHandle {
  /** Films until `stop`. Null when nothing came of it. */
  readonly record: () => Promise<OwnFilm | null>;
  readonly stop: () => void;
}

export interface FilmCameraProps {
  readonly ref: Ref<FilmCameraHandle>;
  readonly facing: 'back' | 'front';
  readonly onError: (error: unknown) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Cameras end a recording a little after the last picture that can be shown. */
export const toRecordedLength = (milliseconds: number): number =>
  Math.max(1, Math.floor(milliseconds / 1000)) * 1000;
