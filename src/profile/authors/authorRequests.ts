/*
 * Builds the request for the list of authors, with its two numbers as path segments.
 */
import { FETCH_AUTHORS } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';
import type { Author } from '@/store/state/lessons';

/**
 * The answer may be a bare list or one under results, so readers must handle both.
 */
type Authors = readonly Author[] | { readonly results: readonly Author[] };

const MOST_AUTHORS = '200';

export const fetchAuthors = (): RequestThunk<Authors> =>
  requestAction(
    get(({ segment }) => [segment, 'authors', MOST_AUTHORS, '1']),
    FETCH_AUTHORS,
  );
