import {
  CREATE_OR_UPDATE_TIP,
  HOLD_DELETED_TIP,
  RECEIVE_DISCUSSION_DATA,
} from '@/core/store/actions/generalActionTypes';
import { isReport } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';

/** They mark or complete records that wait, in whichever page sends or listens. */
const NOTES: ReadonlySet<string> = new Set([CREATE_OR_UPDATE_TIP, HOLD_DELETED_TIP, RECEIVE_DISCUSSION_DATA]);

/** Did this page's user do it? All else only follows from what the service or another page said. */
export const isOwnWork = ({ type, isFromOtherTab }: AppAction): boolean =>
  !isFromOtherTab && !isReport(type) && !NOTES.has(type);
