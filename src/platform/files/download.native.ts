import { File, FileMode } from 'expo-file-system';
import { createPatience } from '@/platform/network/patience';
import type { Download, DownloadWish } from './types';

/** Some lines neither answer nor break. */
const LONGEST_SILENCE = 60_000;
/** Each piece that is written costs a way to the phone's own side. */
const PORTION = 256_000;

/** A weak name may stand for two versions that are not the same byte for byte. */
const readMark = (headers: Headers): string => {
  const name = headers.get('etag') ?? '';
  return name && !name.startsWith('W/') ? name : (headers.get('last-modified') ?? '');
};

/** What comes after a piece that is here already begins at `from`: unless the file has changed since. */
const describe = ({ status, headers }: Response): Omit<Download, 'writeTo' | 'decline'> => {
  const [, from, whole] = /^bytes (\d+)-\d+\/(\d+|\*)/.exec(headers.get('content-range') ?? '') ?? [];
  const isPacked = !['', 'identity'].includes(headers.get('content-encoding') ?? '');
  const length = status === 206 ? whole : headers.get('content-length');
  const size = isPacked ? Number.NaN : Number(length || Number.NaN);
  return {
    status,
    from: Number(from ?? 0),
    ...(Number.isFinite(size) && { size }),
    mark: isPacked ? '' : readMark(headers),
    type: headers.get('content-type') ?? '',
  };
};

const join = (pieces: readonly Uint8Array[]): Uint8Array => {
  const whole = new Uint8Array(pieces.reduce((total, { length }) => total + length, 0));
  let place = 0;
  for (const piece of pieces) {
    whole.set(piece, place);
    place += piece.length;
  }
  return whole;
};

/** Asks for a file, or for the rest of it. */
export const openDownload = async (url: string, { from, mark, signal }: DownloadWish): Promise<Download> => {
  const patience = createPatience(LONGEST_SILENCE, signal);
  // Editors name files with blanks and accents, which a phone takes for no address at all.
  const answer = await fetch(new URL(url).href, {
    headers: {
      'Accept-Encoding': 'identity',
      ...(from > 0 && { Range: `bytes=${from}-`, 'If-Range': mark }),
    },
    signal: patience.signal,
  }).catch((error: unknown) => {
    patience.end();
    throw error;
  });

  const writeTo = async (path: string): Promise<void> => {
    const file = new File(path);
    if (!file.exists) file.create({ intermediates: true });
    const handle = file.open(FileMode.Append);
    let pieces: Uint8Array[] = [];
    const write = async (): Promise<void> => {
      const portion = join(pieces);
      pieces = [];
      if (portion.length) await handle.writeBytes(portion);
    };
    try {
      const reader = answer.body?.getReader();
      for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
        patience.renew();
        pieces.push(part.value);
        if (pieces.reduce((total, { length }) => total + length, 0) >= PORTION) await write();
      }
    } catch (error) {
      // Where the phone is full the rest would go on coming, for nothing.
      patience.stop();
      throw error;
    } finally {
      patience.end();
      // What came before the line broke needs not come again.
      try {
        await write();
      } finally {
        handle.close();
      }
    }
  };
  const decline = (): void => {
    patience.end();
    patience.stop();
  };
  return { ...describe(answer), writeTo, decline };
};
