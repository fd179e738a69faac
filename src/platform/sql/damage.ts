import { ReplaySubject } from 'rxjs';

/** Tells of each database that was damaged, once what could still be read of it is safe: also whoever asks later. */
export const damagedDatabases = new ReplaySubject<string>();
