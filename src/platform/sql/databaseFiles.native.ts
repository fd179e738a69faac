import { File } from 'expo-file-system';
import { defaultDatabaseDirectory, deleteDatabaseAsync } from 'expo-sqlite';

const getFile = (name: string): File => new File(`file://${defaultDatabaseDirectory}/${name}`);

export const hasDatabase = (name: string): boolean => getFile(name).exists;

/** Nobody may have it open. */
export const deleteDatabase = async (name: string): Promise<void> => {
  if (hasDatabase(name)) await deleteDatabaseAsync(name);
};

/** Puts one database where there is none of that name. */
export const moveDatabase = async (from: string, to: string): Promise<void> => {
  await getFile(from).move(getFile(to));
};
