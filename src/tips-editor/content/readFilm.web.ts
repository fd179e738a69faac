/**
 * Reads the length, the ratio and a still picture out of a video file, with a video element and a
 * canvas that never join the page. readFilm waits through once for the first frame, moves to the
 * moment of the still, waits again and then draws. The file is reached by an object URL, which is
 * released at the end, also after an error.
 */
interface Film {
  /** Whole seconds, in milliseconds. */
  readonly duration: number;
  /** Width over height. */
  readonly ratio: number;
  /** A picture out of it, as a data address. */
  readonly still: string;
}

/**
 * The width of the still follows from the ratio: a film of 1920 by 1080 gives 1067 by 600.
 */
const STILL_HEIGHT = 600;
const STILL_SECOND = 1;

/**
 * Listens for the error too, or a file that can't be played would leave the caller waiting
 * forever. An error after the event has no effect, as the promise is settled.
 */
const once = (video: HTMLVideoElement, event: string): Promise<void> =>
  new Promise((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true });
    video.addEventListener('error', () => reject(new Error('The browser cannot play this file')), {
      once: true,
    });
  });

/** How long a chosen file plays, and how it looks. */
export const readFilm = async (file: File): Promise<Film> => {
  const video = document.createElement('video');
  video.muted = true;
  video.preload = 'auto';
  video.src = URL.createObjectURL(file);
  try {
    await once(video, 'loadeddata');
    const { duration, videoWidth, videoHeight } = video;
    // Listening starts before the position is set, so the event can't be missed.
    const seeked = once(video, 'seeked');
    // A film under two seconds gives its middle: 1.2 seconds give 0.6, while 10 seconds give 1.
    video.currentTime = Math.min(STILL_SECOND, duration / 2);
    await seeked;
    // A file without a picture has 0 by 0, which divides to NaN and becomes 1.
    const ratio = videoWidth / videoHeight || 1;
    const canvas = document.createElement('canvas');
    canvas.height = STILL_HEIGHT;
    canvas.width = Math.round(STILL_HEIGHT * ratio);
    canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
    // The duration is rounded down, but to one second at least: 12.7 seconds give 12000 and 0.4
    // give 1000.
    return {
      duration: Math.max(1, Math.floor(duration)) * 1000,
      ratio,
      still: canvas.toDataURL('image/jpeg', 0.85),
    };
  } finally {
    URL.revokeObjectURL(video.src);
  }
};
