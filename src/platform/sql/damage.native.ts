import { Subject } from 'rxjs';

const found = new Subject<void>();
let hasFound = false;

export const hasDamagedDatabase = (): boolean => hasFound;

/** Tells of each database that was damaged, once what could still be read of it is safe. */
export const damages = found.asObservable();

export const tellOfDamage = (): void => {
  hasFound = true;
  found.next();
};
