import type { Id, Images } from '@/core/model/records/common';

// The media of a page and the contents made elsewhere, as the editor stores them.

/** The values of a field in the lesson's further languages. */
export type Translations<Value = unknown> = readonly { readonly lang: string; readonly value: Value }[];

export interface AuthoredSubtitles {
  /** WebVTT */
  readonly subtitles?: string;
  readonly subtitleEnabled?: boolean;
  readonly subtitleGenerationStatus?: string;
}

export interface AuthoredVideoMetaData extends AuthoredSubtitles {
  /** seconds */
  readonly duration?: number;
  readonly subType?: string;
  readonly timeline?: readonly unknown[];
  readonly vimeoMetaData?: {
    readonly videoUrl: string;
    readonly channelId?: string;
    readonly isPlayerUrl: boolean;
  };
}

export interface AuthoredVideo {
  readonly type?: string;
  readonly value?: string;
  readonly videoUrl?: string;
  readonly encodedValue?: string;
  readonly coverImageUrl?: string | null;
  readonly _mediaId?: Id;
  readonly videoMetaData?: AuthoredVideoMetaData;
}

export interface AuthoredAudio {
  readonly value?: string;
  readonly duration?: number;
  readonly _mediaId?: Id;
  /** Pictures of a podcast. */
  readonly coverImages?: Images;
  readonly audioMetaData?: AuthoredSubtitles;
}

export interface AuthoredScorm {
  readonly type?: string;
  readonly file?: { readonly url?: string };
  readonly indexName?: string;
  readonly url?: string;
  readonly launchUrl?: string;
  readonly scormMaxScore?: number;
  readonly validationThreshold?: number;
  readonly closeButtonPosition?: string;
  readonly showControls?: boolean;
  /** What the browser calls itself, by platform. */
  readonly useragents?: Readonly<Record<string, string>>;
  readonly devicePermissionsToAsk?: readonly string[];
}
