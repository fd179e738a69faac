import { unzip as unzipWithLibrary } from 'react-native-zip-archive';

/** Unpacks an archive into a folder. Old archives name their files in another character set. */
export const unzip = async (source: string, target: string, charset?: string): Promise<void> => {
  await unzipWithLibrary(source.replace(/^file:\/\//, ''), target.replace(/^file:\/\//, ''), charset);
};
