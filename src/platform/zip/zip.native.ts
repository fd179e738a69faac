import { getUncompressedSize, unzip as unzipWithLibrary } from 'react-native-zip-archive';

const toPath = (address: string): string => address.replace(/^file:\/\//, '');

/** Unpacks an archive into a folder. Old archives name their files in another character set. */
export const unzip = async (source: string, target: string, charset?: string): Promise<void> => {
  await unzipWithLibrary(toPath(source), toPath(target), charset);
};

/** How many bytes an archive will take up, as it says itself. */
export const getUnzippedSize = (source: string): Promise<number> => getUncompressedSize(toPath(source));
