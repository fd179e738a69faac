import { createContext } from 'react';
import { EMPTY, type Observable } from 'rxjs';

/** Tells what lies on a page that the page was scrolled. */
export const PageScrolls = createContext<Observable<void>>(EMPTY);
