/*
 * Turns a pasted film link into an identifier, a service name and metadata, and builds an address
 * again from an identifier or a link. A link is tried as YouTube first, then as Vimeo, and is
 * otherwise kept whole as generic. Separately, a recorded film gets its length: a video element
 * loads the blob to learn its seconds, and these go to fix-webm-duration once somebody subscribes.
 */
import { defer, type Observable, switchMap } from 'rxjs';

// Links to films as authors paste them, and films that a browser has just recorded.

/** Everything that stands before the identifier in the addresses of the first service. */
const YOUTUBE_MARKER =
  /(?:youtu\.be\/|youtube(?:-nocookie)?\.com\/|v\/|\/u\/\w\/|embed\/|watch\?|shorts\/)(?!.*(?:youtu\.be\/|youtube(?:-nocookie)?\.com\/|v\/|\/u\/\w\/|embed\/|watch\?|shorts\/))\??v?=?([^#&?]*)/;
const VIMEO =
  /(?:https?:\/\/)?(?:www\.|(player)\.)?vimeo\.com\/(?:channels\/(?:\w+\/)?|groups\/[^/]*\/videos\/|video\/)?(\d+)\/?(\w*)\/?/;

const SECURE_ADDRESS = /^https:\/\/\S+$/;

interface ParsedVideo {
  readonly videoUrlHash: string;
  readonly parsedVideoType: 'youtube' | 'vimeo' | 'generic';
  readonly videoMetadata: { readonly channelId?: string; readonly isPlayerUrl?: boolean };
}

/**
 * The lookahead makes the last marker count, and the capture stops at #, & or ?, so
 * `watch?v=abc&t=5` gives `abc`. Without a match the result is empty, which parseVideoUrl reads as
 * "not YouTube".
 */
export const getYoutubeIDFromURL = (link: string): string => YOUTUBE_MARKER.exec(link)?.[1] ?? '';

export const parseVideoUrl = (link: string | null | undefined): ParsedVideo | undefined => {
  if (!link) return undefined;
  const youtubeId = getYoutubeIDFromURL(link);
  if (youtubeId) return { videoUrlHash: youtubeId, parsedVideoType: 'youtube', videoMetadata: {} };
  // A path that ends in `123/ab` gives the identifier 123 and the channelId `ab`. Without a match
  // the fallback list leaves vimeoId undefined, and the link becomes generic.
  const [, player, vimeoId, channelId = ''] = VIMEO.exec(link) ?? [];
  return vimeoId
    ? {
        videoUrlHash: vimeoId,
        parsedVideoType: 'vimeo',
        videoMetadata: { channelId, isPlayerUrl: Boolean(player) },
      }
    : { videoUrlHash: link, parsedVideoType: 'generic', videoMetadata: {} };
};

export const getYoutubeURLFromID = (id: string): string =>
  `https://www.youtube.com/watch?v=${encodeURIComponent(id)}`;

export const getFullUrl = (idOrLink: string, type?: string): string => {
  if (SECURE_ADDRESS.test(idOrLink)) return idOrLink;
  if (type === 'youtube') return getYoutubeURLFromID(idOrLink);
  return type === 'vimeo' ? `https://vimeo.com/${encodeURIComponent(idOrLink)}` : idOrLink;
};

const readSeconds = (file: Blob): Promise<number> =>
  new Promise((resolve, reject) => {
    const address = URL.createObjectURL(file);
    const media = document.createElement('video');
    // Both outcomes pass through here, so the object URL is released whether the film loads or
    // fails.
    const finish = (settle: () => void) => () => {
      URL.revokeObjectURL(address);
      settle();
    };
    media.preload = 'metadata';
    media.onerror = finish(() => reject(new Error('The film cannot be read.')));
    media.onloadedmetadata = () => {
      if (Number.isFinite(media.duration)) return finish(() => resolve(media.duration))();
      // A recording without a length tells it once somebody asks for its end.
      media.ontimeupdate = finish(() => resolve(media.duration));
      // The handler above must be in place before this seek, since it is what settles the promise.
      media.currentTime = Number.MAX_SAFE_INTEGER;
    };
    media.src = address;
  });

/** A browser's recording doesn't say how long it is: players then show no end. */
export const fixWebMDuration = (file: Blob): Observable<Blob> =>
  defer(() => readSeconds(file)).pipe(
    switchMap(async (seconds) => {
      // The library is loaded on demand and counts in milliseconds: 12.5 seconds are passed as
      // 12500.
      const { default: fix } = await import('fix-webm-duration');
      return fix(file, seconds * 1000, { logger: false });
    }),
  );
