import { useEffect, useEffectEvent, useState } from 'react';
import { useLineReturn } from '@/common/page/useLineReturn';
import type { Id } from '@/core/model/records/common';
import { COURSE_PAGE } from '@/core/offline/coursePageName';
import { fetchSingleFile } from '@/core/offline/downloads.native';
import { isPackage } from '@/core/offline/mediaCollectors';
import { getUnzippedFolder } from '@/core/offline/packages.native';
import { showCourse } from '@/core/offline/shownCourses.native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { hasLine } from '@/core/store/request/line';
import type { DownloadFailure } from '@/core/store/state/offline';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo, readTextFile, writeTextFile } from '@/platform/files/files.native';
import { joinPath } from '@/platform/files/joinPath';
import { coursePage } from './coursePage';
import type { PackageFrameProps } from './packageTypes';

interface Course {
  readonly url: string;
  readonly folder: string;
  readonly manifest: string;
  /** Of a package with several courses: the one that is meant. */
  readonly indexName?: string;
}

/** Puts the page that plays the package beside its files, and reads what the package says of itself. */
const prepare = async (url: string, folder: string, indexName?: string): Promise<Course> => {
  await writeTextFile(joinPath(folder, COURSE_PAGE), coursePage);
  const manifest = joinPath(folder, 'imsmanifest.xml');
  const { exists } = await getFileInfo(manifest);
  return { url, folder, manifest: exists ? await readTextFile(manifest) : '', indexName };
};

interface OpenPackage {
  /** Once it can be played. */
  readonly course?: Course;
  /** It can't be had, can't be unpacked, or has no room on the phone: the service has to run it. */
  readonly isAtService: boolean;
  /** Why it doesn't come at the moment. It is asked for again by itself. */
  readonly obstacle?: DownloadFailure;
  readonly retry: () => void;
}

/**
 * Brings a packaged course to the phone, once, and opens it. What runs goes on, here or at the service, until it is left: a
 * new version that is published meanwhile comes to the phone beside it.
 */
export const usePackageFolder = (
  { file, url: pageUrl, indexName }: PackageFrameProps['scormContent'],
  lessonId: Id,
): OpenPackage => {
  const url = file?.url ?? pageUrl;
  const dispatch = useAppDispatch();
  const unzipped = useAppSelector(({ files }) => files.unzippedDirs.get(url));
  const coming = useAppSelector(
    ({ offlineFiles }) =>
      offlineFiles.priorityFilesToDownload.get(url) ?? offlineFiles.filesToDownload.get(url),
  );
  const [knownUrl, setKnownUrl] = useState<string>();
  const [course, setCourse] = useState<Course>();
  const [isAtService, setIsAtService] = useState(false);
  /** There is neither room on the phone nor a line. */
  const [isStuck, setIsStuck] = useState(false);
  const isKnown = knownUrl === url;

  const fail = (error: unknown): void => {
    captureException(error);
    if (!course) setIsAtService(true);
  };
  const ask = (): void => {
    if (!isPackage(url)) return;
    dispatch(fetchSingleFile({ fileUrl: url, fileExtension: 'zip', ids: [lessonId] })).then(
      () => setKnownUrl(url),
      fail,
    );
  };
  const askForNew = useEffectEvent(ask);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed address is asked for.
  useEffect(() => askForNew(), [url]);

  const shownUrl = course?.url ?? url;
  useEffect(() => showCourse(shownUrl), [shownUrl]);

  const folder = isKnown && unzipped && !course && !isAtService ? getUnzippedFolder(unzipped) : undefined;
  const start = useEffectEvent((opened: Course): void => {
    if (opened.url === url && !isAtService) setCourse(opened);
  });
  const open = useEffectEvent((path: string) => void prepare(url, path, indexName).then(start, fail));
  useEffect(() => {
    if (folder) open(folder);
  }, [folder]);

  const isLost = !isPackage(url) || (isKnown && !unzipped && !coming);
  if (isLost && !course && !isAtService) setIsAtService(true);

  // Where the phone is full, a line is enough.
  const lacksRoom = isKnown && coming?.failure === 'room' && !course && !isAtService;
  const runAtService = (): void => setIsAtService(true);
  const lookForLine = useEffectEvent(async (): Promise<void> => {
    if (await hasLine()) runAtService();
    else setIsStuck(true);
  });
  useEffect(() => {
    if (lacksRoom) void lookForLine();
  }, [lacksRoom]);
  useLineReturn(lacksRoom, runAtService);

  const failure = coming?.failure;
  const obstacle = failure === 'room' && !(lacksRoom && isStuck) ? undefined : failure;
  return { course, isAtService, obstacle, retry: ask };
};
