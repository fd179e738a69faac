/** 24 hexadecimal digits */
export type Id = string;

/** "2025-03-01T09:00:00.000Z" */
export type Iso = string;

/** milliseconds */
export type Ms = number;

/** may have translations beside it */
export type Txt = string;

export type I18n = readonly {
  readonly lang: string;
  readonly value: unknown;
}[];

export type Images = readonly {
  readonly type?: 'original' | 'site' | 'site-low-res' | 'mobile' | 'small' | 'tiny' | 'specific';
  readonly url: string;
  readonly ratio?: number;
}[];

/** on a canvas of 3000 by 3000 */
export interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}
