import { EMPTY, type Observable } from 'rxjs';
import type { Id } from '@/model/records/common';
import type { Thunk } from '@/store/types';

// A browser keeps its own copies of what it has shown.

export const startDownloadProcess = (): Thunk<Observable<unknown>> => () => EMPTY;

export const downloadLessonMedias =
  (_lessonId: Id): Thunk =>
  () => {};
