const once = (video: HTMLVideoElement, event: string): Promise<void> =>
  new Promise((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true });
    video.addEventListener('error', () => reject(new Error('The browser cannot play this file')), {
      once: true,
    });
  });

const seek = async (video: HTMLVideoElement, second: number): Promise<void> => {
  const isThere = once(video, 'seeked');
  video.currentTime = second;
  await isThere;
};

const LONGEST_WAIT = 250;

/** A busy browser says that it has gone there while it still paints the moment before. */
const seekPicture = async (video: HTMLVideoElement, second: number): Promise<void> => {
  const isPainted = new Promise<void>((resolve) => {
    if (!('requestVideoFrameCallback' in video)) return resolve();
    video.requestVideoFrameCallback(() => resolve());
    // Nothing new is painted where it stands already, nor in a window that nobody sees.
    setTimeout(resolve, LONGEST_WAIT);
  });
  await seek(video, second);
  await isPainted;
};

/** Opens a film out of sight, for as long as `work` takes. */
export const withFilm = async <Result>(
  source: Blob | string,
  work: (video: HTMLVideoElement) => Promise<Result>,
): Promise<Result> => {
  const address = typeof source === 'string' ? source : URL.createObjectURL(source);
  const video = document.createElement('video');
  video.muted = true;
  video.preload = 'auto';
  video.crossOrigin = 'anonymous';
  video.src = address;
  try {
    await once(video, 'loadeddata');
    // A browser's own recordings don't say how long they are until they were played to the end.
    if (video.duration === Number.POSITIVE_INFINITY) await seek(video, Number.MAX_SAFE_INTEGER);
    return await work(video);
  } finally {
    video.removeAttribute('src');
    if (address !== source) URL.revokeObjectURL(address);
  }
};

export const readFilm = (file: Blob): Promise<{ readonly duration: number; readonly ratio: number }> =>
  withFilm(file, async ({ duration, videoWidth, videoHeight }) => ({
    duration: Math.floor(duration * 1000),
    ratio: videoWidth / videoHeight || 1,
  }));

/** What a film shows at a moment, as a data address. Its shorter side has the given length. */
export const drawStill = async (video: HTMLVideoElement, time: number, side: number): Promise<string> => {
  await seekPicture(video, Math.min(time / 1000, video.duration));
  const canvas = document.createElement('canvas');
  const scale = side / Math.min(video.videoWidth, video.videoHeight);
  canvas.width = Math.round(video.videoWidth * scale) || side;
  canvas.height = Math.round(video.videoHeight * scale) || side;
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.8);
};
