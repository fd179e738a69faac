import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '@/core/model/records/common';
import { COURSE_PAGE } from '@/core/offline/coursePageName';
import { fetchSingleFile } from '@/core/offline/downloads.native';
import { getUnzippedFolder } from '@/core/offline/packages.native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo, readTextFile, writeTextFile } from '@/platform/files/files.native';
import { joinPath } from '@/platform/files/joinPath';
import { coursePage } from './coursePage';

interface Course {
  readonly folder: string;
  readonly manifest: string;
}

/** Puts the page that plays the package beside its files, and reads what the package says of itself. */
const prepare = async (folder: string): Promise<Course> => {
  await writeTextFile(joinPath(folder, COURSE_PAGE), coursePage);
  const manifest = joinPath(folder, 'imsmanifest.xml');
  const { exists } = await getFileInfo(manifest);
  return { folder, manifest: exists ? await readTextFile(manifest) : '' };
};

interface OpenPackage {
  /** Once it can be played. */
  readonly course?: Course;
  /** It can't be had, or can't be unpacked: the service has to run it. */
  readonly hasFailed: boolean;
  /** Why it doesn't come at the moment. It is asked for again by itself. */
  readonly obstacle?: 'line' | 'other';
  readonly retry: () => void;
}

/** Brings a packaged course to the phone, once, and opens it. */
export const usePackageFolder = (url: string, lessonId: Id): OpenPackage => {
  const dispatch = useAppDispatch();
  const [isPackage] = useState(() => /\.zip\b/i.test(url));
  const unzipped = useAppSelector(({ files }) => files.unzippedDirs.get(url));
  const coming = useAppSelector(
    ({ offlineFiles }) =>
      offlineFiles.priorityFilesToDownload.get(url) ?? offlineFiles.filesToDownload.get(url),
  );
  const [isKnown, setIsKnown] = useState(!isPackage);
  const [hasBroken, setHasBroken] = useState(false);
  const fail = (error: unknown): void => {
    captureException(error);
    setHasBroken(true);
  };

  const ask = (): void => {
    if (!isPackage) return;
    dispatch(fetchSingleFile({ fileUrl: url, fileExtension: 'zip', ids: [lessonId] })).then(
      () => setIsKnown(true),
      fail,
    );
  };
  const askAtFirst = useEffectEvent(ask);
  useEffect(() => askAtFirst(), []);

  const folder = isKnown && unzipped ? getUnzippedFolder(unzipped) : undefined;
  // It goes on running where its place in the list is taken from it.
  const [course, setCourse] = useState<Course>();
  const open = useEffectEvent((path: string) => void prepare(path).then(setCourse, fail));
  useEffect(() => {
    if (folder) open(folder);
  }, [folder]);

  return {
    course,
    hasFailed: hasBroken || (isKnown && !unzipped && !coming),
    obstacle: coming?.failure,
    retry: ask,
  };
};
