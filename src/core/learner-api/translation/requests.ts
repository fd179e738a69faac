/*
 * Builds the requests to the language helpers and to the maker of new identifiers, which share one
 * path prefix. Each function names its helper, and utils turns that name into the path that get or
 * post expects.
 */
import {
  DETECT_TEXT_LANGUAGE,
  FETCH_LIST_TRANSLATE_LANG,
  TRANSLATE_MULTIPLE_TEXTS,
  TRANSLATE_TEXT,
} from '@/core/store/actions/generalActionTypes';
import { GET_UNIQUE_IDENTIFIERS } from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';

interface Translation {
  readonly translations?: readonly { readonly text?: string }[];
}

/**
 * Returns a function because the url builder calls it to get the path: utils('translate') gives
 * member, utils, translate. It ignores the builder's argument, so no segment enters the path.
 */
const utils = (name: string) => () => ['member', 'utils', name];

export const translateText = (body: {
  readonly text: string;
  readonly target_lang?: string;
  readonly source_lang?: string;
  readonly source_trad?: string;
}): RequestThunk<Translation> =>
  requestAction(post(utils('translate'), { body, isActing: true }), TRANSLATE_TEXT);

/**
 * The body is passed on as it is, with no check of its fields here.
 */
export const translateMultipleTexts = (body: Readonly<Record<string, unknown>>): RequestThunk<unknown> =>
  requestAction(post(utils('translate-multiple'), { body, isActing: true }), TRANSLATE_MULTIPLE_TEXTS);

export const detectTextLanguage = (body: { readonly text: string }): RequestThunk<unknown> =>
  requestAction(post(utils('text-language'), { body }), DETECT_TEXT_LANGUAGE);

/**
 * Asks for one identifier unless told otherwise; the answer is a list even then.
 */
export const getUniqueIdentifiers = (numberOfIdentifiers = 1): RequestThunk<readonly string[]> =>
  requestAction(get(utils('new-identifiers'), { query: { numberOfIdentifiers } }), GET_UNIQUE_IDENTIFIERS);

export const getDeepLSupportedLanguages = (): RequestThunk<unknown> =>
  requestAction(get(utils('deepl-target-languages'), { isActing: true }), FETCH_LIST_TRANSLATE_LANG);
