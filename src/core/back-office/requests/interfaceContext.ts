/*
 * Reads and saves the member's interface context through one endpoint, GET to load and POST to
 * save, with the keys filtered before a save.
 */
import { FETCH_INTERFACE_CONTEXT, UPDATE_INTERFACE_CONTEXT } from '@/core/store/actions/memberActionTypes';
import { requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import { PERSISTENCE_WHITE_LIST_SET } from '../configuration/interfaceContextTables';
import { memberUrl } from './memberUrl';

// Filters and choices of columns that follow a member from machine to machine.

type InterfaceContext = Readonly<Record<string, unknown>>;

export const fetchInterfaceContextUrl = (): UrlBuilder => memberUrl('GET', ['interface-context']);
export const fetchInterfaceContext = () => requestAction(fetchInterfaceContextUrl(), FETCH_INTERFACE_CONTEXT);

/**
 * Sends whatever it is given; the filter is in persisteInterfaceContext, so a direct caller must
 * filter first.
 */
export const persisteInterfaceContextUrl = (context: InterfaceContext): UrlBuilder =>
  memberUrl('POST', ['interface-context'], { body: context });
/**
 * Just top-level keys are checked against the white list, and a permitted key keeps its whole
 * value. If no key passes, an empty object is posted.
 */
export const persisteInterfaceContext = (context: InterfaceContext) =>
  requestAction(
    persisteInterfaceContextUrl(
      Object.fromEntries(Object.entries(context).filter(([key]) => PERSISTENCE_WHITE_LIST_SET.has(key))),
    ),
    UPDATE_INTERFACE_CONTEXT,
  );
