import type { Middleware } from 'redux';
import { type Observable, of } from 'rxjs';
import type { Thunk } from '@/core/store/types';

/** A browser keeps neither media nor chapters. */
export const databaseMiddlewares: readonly Middleware[] = [];

export const restoreOfflineIndex = (): Thunk<Observable<void>> => () => of(undefined);
