import { openDownload } from '@/platform/files/download';
import { getFileInfo, moveFile, removeFile } from '@/platform/files/files';
import type { Download } from '@/platform/files/types';
import { createClientId } from '@/platform/identifiers/identifiers';
import { Interrupted, InVain, Refusal } from './failures';
import type { Arrival, FileRow } from './fileTable.native';
import { getPieceName, getPlace } from './localCopies';

interface Transfer {
  readonly signal: AbortSignal;
  /** The host gives the file. */
  readonly onAnswer: () => Promise<void>;
  /** Notes the file before anything of it is here. Fails where nobody wants it any more, or where it doesn't fit. */
  readonly onAnnounced: (announced: Arrival) => Promise<void>;
  /** So many bytes are still to come. Fails where they don't fit. */
  readonly onContinued: (rest: number) => Promise<void>;
}

/** Networks that want a sign-in first answer in place of the host, and call that a success. */
const checkAnswer = ({ status, type, from }: Download, here: number): void => {
  if (status !== 200 && status !== 206) throw new Refusal(status);
  if (/^(text\/|application\/(json|\w*\+?xml))/i.test(type)) throw new Error(`Not a file: ${type}`);
  if (status === 206 && from !== here) throw new Error(`The rest begins at ${from}, not at ${here}`);
};

const fetchRest = async (file: FileRow, name: string, here: number, transfer: Transfer): Promise<void> => {
  const piece = getPlace(getPieceName(name));
  const download = await openDownload(file.address, {
    from: here,
    mark: file.mark ?? '',
    signal: transfer.signal,
  });
  try {
    // Longer than the file: not a piece of it.
    if (download.status === 416) await removeFile(piece);
    checkAnswer(download, here);
    await transfer.onAnswer();
    if (download.status === 200) {
      await removeFile(piece);
      await transfer.onAnnounced({ name, size: download.size ?? null, mark: download.mark });
    }
  } catch (error) {
    download.decline();
    throw error;
  }
  const failure = await download.writeTo(piece).then(
    () => undefined,
    (error: unknown) => error ?? new Error('The line broke'),
  );
  const { size } = await getFileInfo(piece);
  if (!failure && (download.size === undefined || size === download.size)) return;
  if (download.size !== undefined && size > download.size) await removeFile(piece);
  else if (download.mark && size > here) throw new Interrupted(String(failure));
  throw size > here ? new InVain(`${size} of ${download.size} bytes have come`) : failure;
};

/**
 * Brings a file to its place and gives its name there. What has come stays when the line breaks or the app is ended, and only
 * a whole file gets its name.
 */
export const bringFile = async (file: FileRow, transfer: Transfer): Promise<string> => {
  const hasBegun = file.state === 'arriving' && file.name !== null;
  const name = hasBegun && file.name ? file.name : `${createClientId()}.${file.extension}`;
  const place = getPlace(name);
  const piece = getPlace(getPieceName(name));
  const isWhole = async (path: string) => hasBegun && (await getFileInfo(path)).size === file.size;
  // The app may have been ended right before the last step.
  if (file.size && (await isWhole(place))) return name;
  // Without a name of its version nobody could say whether the rest belongs to the same file.
  const here = hasBegun && file.mark ? (await getFileInfo(piece)).size : 0;
  if (here) await transfer.onContinued((file.size ?? 0) - here);
  if (!here || here !== file.size) await fetchRest(file, name, here, transfer);
  if (transfer.signal.aborted) throw new Error('Stopped');
  await removeFile(place);
  await moveFile(piece, place);
  return name;
};

interface Running {
  readonly controller: AbortController;
  readonly work: Promise<void>;
}

const running = new Map<string, Running>();

export const getRunning = (): readonly string[] => [...running.keys()];

/** Runs one transfer, for as long as nobody stops it. */
export const runTransfer = (
  address: string,
  transfer: (signal: AbortSignal) => Promise<void>,
): Promise<void> => {
  const controller = new AbortController();
  const work = transfer(controller.signal).finally(() => running.delete(address));
  running.set(address, { controller, work });
  return work;
};

/** Ends once nothing of it is written any more. */
export const stopTransfer = async (address: string): Promise<void> => {
  const transfer = running.get(address);
  transfer?.controller.abort();
  await transfer?.work.catch(() => {});
};

export const stopTransfers = async (): Promise<void> => {
  await Promise.all(getRunning().map(stopTransfer));
};
