/*
 * Builds the thunk that requests the authors under `FETCH_AUTHORS`.
 */
import { FETCH_AUTHORS } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { Author } from '@/core/store/state/lessons';

/**
 * The list comes either bare or under `results`, so code that reads the answer must tell the two
 * apart.
 */
type Authors = readonly Author[] | { readonly results: readonly Author[] };

const MOST_AUTHORS = '200';

export const fetchAuthors = (): RequestThunk<Authors> =>
  requestAction(
    get(({ segment }) => [segment, 'authors', MOST_AUTHORS, '1']),
    FETCH_AUTHORS,
  );
