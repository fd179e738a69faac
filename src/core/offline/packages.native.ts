import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo, measureFolder, moveFolder, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { getUnzippedSize, unzip } from '@/platform/zip/zip.native';
import { COURSE_PAGE } from './coursePageName';
import { getDiskLeft } from './disk.native';
import { BadPackage, NoRoom } from './failures';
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

/** Unpacks with one character set after the other. What came out of a failure would take up room for good. */
const unpackTo = async (source: string, target: string): Promise<void> => {
  let failure: unknown;
  for (const charset of [undefined, OLD_CHARSET]) {
    try {
      await removeFile(target);
      return await unzip(source, target, charset);
    } catch (error) {
      captureException(error);
      failure = error;
      const isFull = !getDiskLeft();
      await removeFile(target);
      if (isFull) throw new NoRoom('There is no room to unpack it');
    }
  }
  await removeFile(source);
  throw new BadPackage(String(failure));
};

/**
 * Unpacks a package, and tells what came out. Only a whole course gets its name. `onMeasured` keeps room for it, and fails
 * where there is none: nothing is unpacked in vain then.
 */
export const unpack = async (
  packageName: string,
  onMeasured: (size: number) => Promise<void>,
): Promise<UnpackedCourse> => {
  const name = packageName.replace(/\.zip$/, '');
  const fresh = getPlace(getPieceName(name));
  // One that can't be measured is broken, or will be: unpacking tells.
  await onMeasured(await getUnzippedSize(getPlace(packageName)).catch(() => 0));
  await unpackTo(getPlace(packageName), fresh);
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
