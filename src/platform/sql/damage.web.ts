import { EMPTY, type Observable } from 'rxjs';

/** A browser mends its own databases, or begins anew. */
export const hasDamagedDatabase = (): boolean => false;

export const damages: Observable<void> = EMPTY;

export const tellOfDamage = (): void => {};
