import { Subject } from 'rxjs';

/** Tells which files have changed in the table, or that many have: with them, what comes next and what has to go. */
export const fileChanges = new Subject<readonly string[] | 'many'>();
