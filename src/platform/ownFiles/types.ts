/**
 * Pictures and films that the user made and that are not sent yet. Records name them by an address of their own: where
 * the files of an app lie changes from one of its versions to the next.
 */
const OWN_FILE = 'own-file:';

/** Finds the addresses in a record that was written out. */
export const OWN_FILES_IN_TEXT = new RegExp(`${OWN_FILE}[\\w.-]+`, 'g');

export const isOwnFile = (address: string | null | undefined): address is string =>
  Boolean(address?.startsWith(OWN_FILE));

const ENDINGS: Readonly<Record<string, string>> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'video/webm': 'webm',
};

export const nameOwnFile = (id: string, mimeType: string): string =>
  `${OWN_FILE}${id}.${ENDINGS[mimeType] ?? 'bin'}`;

/** Some file systems take no more than 255 letters. */
const LONGEST_NAME = 180;

/** The file of an address has the same name each time. Phones call many films alike: the folders before it tell them apart. */
export const nameFetchedFile = (url: string, mimeType: string): string => {
  const path = url.replace(/[?#].*/, '').replace(/\.\w+$/, '');
  return nameOwnFile(path.replace(/[^\w-]/g, '_').slice(-LONGEST_NAME), mimeType);
};

export const getOwnFileName = (address: string): string => address.slice(OWN_FILE.length);

export const getOwnFileType = (address: string): string => {
  const ending = address.split('.').at(-1);
  return Object.keys(ENDINGS).find((type) => ENDINGS[type] === ending) ?? '';
};

export interface Upload {
  /** Where to put the file. */
  readonly signedRequest: string;
  /** Per cent. */
  readonly onProgress?: (progress: number) => void;
}

export const getUploadHeaders = (mimeType: string): Record<string, string> => ({
  'Content-Type': mimeType,
  'x-amz-acl': 'public-read',
});
