import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo, measureFolder, moveFolder, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { unzip } from '@/platform/zip/zip.native';
import { COURSE_PAGE } from './coursePageName';
import { getDiskLeft } from './disk.native';
import { BadPackage, Declined } from './failures';
import { getPieceName, getPlace } from './localCopies';

// A packaged course lies unpacked in a folder beside the other files. The packed one goes then: it would take its room twice.

const OLD_CHARSET = 'CP437';

export interface UnpackedCourse {
  readonly state: 'unpacked';
  readonly name: string;
  readonly size: number;
  /** How many files it has. */
  readonly parts: number;
}

/** Unpacks a package, and tells what came out. Only a whole course gets its name. */
export const unpack = async (packageName: string): Promise<UnpackedCourse> => {
  const name = packageName.replace(/\.zip$/, '');
  const fresh = getPlace(getPieceName(name));
  await removeFile(fresh);
  await unzip(getPlace(packageName), fresh).catch(async (error: unknown) => {
    captureException(error);
    await removeFile(fresh);
    await unzip(getPlace(packageName), fresh, OLD_CHARSET).catch(async (reason: unknown) => {
      // What came out of it still takes up the room that was missing.
      const isFull = !getDiskLeft();
      await removeFile(fresh);
      if (isFull) throw new Declined('There is no room to unpack it');
      await removeFile(getPlace(packageName));
      throw new BadPackage(String(reason));
    });
  });
  const { count: parts, size } = await measureFolder(fresh);
  await removeFile(getPlace(name));
  await moveFolder(fresh, getPlace(name));
  return { state: 'unpacked', name, size, parts };
};

/** A phone may have lost single files. */
export const isCourseWhole = async (name: string, parts: number): Promise<boolean> => {
  const folder = getPlace(name);
  if (!(await getFileInfo(folder)).exists) return false;
  const { exists: hasPage } = await getFileInfo(joinPath(folder, COURSE_PAGE));
  return (await measureFolder(folder)).count >= parts + Number(hasPage);
};

export const getUnzippedFolder = ({ dir }: { readonly dir: string }): string => getPlace(dir);
