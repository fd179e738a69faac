import { catchError, defer, from, map, type Observable, tap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { FILE_UNZIPPED } from '@/core/store/actions/generalActionTypes';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { CACHE_DIR } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { unzip } from '@/platform/zip/zip.native';

interface PackageToUnzip {
  readonly zipLocalPath: string;
  readonly lessonId: Id;
  readonly chapterId: Id;
}

const OLD_CHARSET = 'CP437';

/** Unpacks a packaged course into a folder of its own, and remembers where. */
export const unzipFile =
  ({ zipLocalPath, lessonId, chapterId }: PackageToUnzip): Thunk<Observable<string>> =>
  (dispatch) => {
    const dir = `/${lessonId}/${chapterId}`;
    const target = joinPath(CACHE_DIR, dir);
    return defer(() => from(unzip(zipLocalPath, target))).pipe(
      catchError((error: unknown) => {
        captureException(error);
        return from(unzip(zipLocalPath, target, OLD_CHARSET));
      }),
      tap(() => dispatch({ type: FILE_UNZIPPED, zipPath: zipLocalPath, dir })),
      map(() => zipLocalPath),
    );
  };

export const getUnzippedFolder = ({ dir }: { readonly dir: string }): string => joinPath(CACHE_DIR, dir);
