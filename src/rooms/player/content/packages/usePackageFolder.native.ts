import { useEffect, useEffectEvent, useState } from 'react';
import { type Observable, of, switchMap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { fetchSingleFile } from '@/core/offline/downloads.native';
import { getLocalPathFromState } from '@/core/offline/localCopies';
import { getUnzippedFolder, unzipFile } from '@/core/offline/packages.native';
import { CLEAN_UNZIPPED } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getFileInfo, readTextFile, writeTextFile } from '@/platform/files/files.native';
import { joinPath } from '@/platform/files/joinPath';
import { COURSE_PAGE, coursePage } from './coursePage';

interface Package {
  readonly url: string;
  readonly lessonId: Id;
  readonly chapterId: Id;
}

/** Puts the page that plays the package beside its files, and reads what the package says of itself. */
const prepare = async (folder: string): Promise<string> => {
  await writeTextFile(joinPath(folder, COURSE_PAGE), coursePage);
  const manifest = joinPath(folder, 'imsmanifest.xml');
  const { exists } = await getFileInfo(manifest);
  return exists ? readTextFile(manifest) : '';
};

const bring =
  ({ url, lessonId, chapterId }: Package): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const getZipPath = () => getLocalPathFromState(getState(), url);
    const arriving: Observable<unknown> = getZipPath()
      ? of(undefined)
      : dispatch(fetchSingleFile({ fileUrl: url, fileExtension: 'zip', ids: [lessonId] }));
    return arriving.pipe(
      switchMap(() => dispatch(unzipFile({ zipLocalPath: getZipPath() ?? '', lessonId, chapterId }))),
    );
  };

/** Brings a packaged course to the phone and unpacks it, once. Gives its folder, or says that it can't be had. */
export const usePackageFolder = ({ url, lessonId, chapterId }: Package) => {
  const dispatch = useAppDispatch();
  const zipPath = useAppSelector((state) => getLocalPathFromState(state, url) ?? '');
  const unzipped = useAppSelector(({ files }) => files.unzippedDirs.get(zipPath));
  const folder = unzipped && getUnzippedFolder(unzipped);
  const [isChecked, setIsChecked] = useState(!folder);
  const [hasFailed, setHasFailed] = useState(!/\.zip\b/i.test(url));
  const isNeeded = isChecked && !unzipped && !hasFailed;

  const check = useEffectEvent(async () => {
    if (!folder) return;
    const { exists } = await getFileInfo(folder);
    // A phone that is short of room clears away what can be unpacked again.
    if (!exists) dispatch({ type: CLEAN_UNZIPPED, url: zipPath });
    setIsChecked(true);
  });
  useEffect(() => {
    check().catch(captureException);
  }, []);

  useEffect(() => {
    if (!isNeeded) return undefined;
    const work = dispatch(bring({ url, lessonId, chapterId })).subscribe({
      error: (error: unknown) => {
        captureException(error);
        setHasFailed(true);
      },
    });
    return () => work.unsubscribe();
  }, [dispatch, isNeeded, url, lessonId, chapterId]);

  const [manifest, setManifest] = useState<string>();
  const openFolder = isChecked ? folder : undefined;
  useEffect(() => {
    if (!openFolder) return;
    prepare(openFolder)
      .then(setManifest)
      .catch((error: unknown) => {
        captureException(error);
        setHasFailed(true);
      });
  }, [openFolder]);

  return { folder: openFolder, manifest, hasFailed };
};
