/*
 * Fetches a course's zip if the phone has no local copy, unpacks it, and gives the component the
 * folder. The store links the steps: the hook ignores what the observable emits and learns of
 * success only when unzippedDirs holds an entry for the zip's local path.
 */
import { useEffect, useState } from 'react';
import { type Observable, of, switchMap } from 'rxjs';
import { fetchSingleFile } from '@/app/offline/downloads.native';
import { getLocalPathFromState } from '@/app/offline/localCopies';
import { getUnzippedFolder, unzipFile } from '@/app/offline/packages.native';
import type { Id } from '@/model/records/common';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { Thunk } from '@/store/types';

interface Package {
  readonly url: string;
  readonly lessonId: Id;
  readonly chapterId: Id;
}

const bring =
  ({ url, lessonId, chapterId }: Package): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    // Looked up anew on each call, because the path can be absent before the fetch and present in
    // the state after it.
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
  const unzipped = useAppSelector((state) =>
    state.files.unzippedDirs.get(getLocalPathFromState(state, url) ?? ''),
  );
  // An address without a zip ending counts as failed from the start, so nothing is fetched:
  // "course.zip?v=2" passes, "course.zipped" doesn't.
  const [hasFailed, setHasFailed] = useState(!/\.zip\b/i.test(url));
  const isNeeded = !unzipped && !hasFailed;

  useEffect(() => {
    if (!isNeeded) return undefined;
    const work = dispatch(bring({ url, lessonId, chapterId })).subscribe({
      error: (error: unknown) => {
        captureException(error);
        setHasFailed(true);
      },
    });
    // Runs on unmount and whenever a dependency changes, so work for an earlier address doesn't go
    // on beside the new one.
    return () => work.unsubscribe();
  }, [dispatch, isNeeded, url, lessonId, chapterId]);

  return { folder: unzipped && getUnzippedFolder(unzipped), hasFailed };
};
