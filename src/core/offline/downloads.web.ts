import { EMPTY, type Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import type { Thunk } from '@/core/store/types';

// A browser keeps its own copies of what it has shown.

export const startDownloadProcess = (): Thunk<Observable<unknown>> => () => EMPTY;

export const downloadLessonMedias =
  (_lessonId: Id): Thunk =>
  () => {};
