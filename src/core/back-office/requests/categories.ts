/*
 * Builds the requests that fetch, create, change and remove a member's categories, and the actions
 * that carry them. The functions that return a UrlBuilder hold the address and body, and the
 * others add the action type. Saving goes through updateCategory, which picks between creating and
 * changing by the presence of an identifier.
 */
import type { Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { REMOVE_CATEGORY } from '@/core/store/actions/generalActionTypes';
import {
  CREATE_MEMBER_CATEGORY,
  FETCH_MEMBER_CATEGORIES,
  UPDATE_MEMBER_CATEGORY,
} from '@/core/store/actions/memberActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { Thunk } from '@/core/store/types';
import type { BackOfficeState } from '../backOfficeState';
import type { OwnedCategory } from '../categories/ownedCategories';
import { memberUrl } from './memberUrl';

const CATEGORIES = 'categories';
/**
 * Partial, because a new category has no identifier yet.
 */
type CategoryDraft = Partial<OwnedCategory>;

/**
 * The limit comes before the page in the path. An empty or null since becomes undefined, and just
 * online categories are asked for.
 */
export const getMemberCategories = (limit: number, page: number, since?: string | null): UrlBuilder =>
  memberUrl('GET', [CATEGORIES, limit, page], { query: { status: 'online', since: since || undefined } });
export const fetchMemberCategories = () =>
  requestAction(getMemberCategories(200, 1), FETCH_MEMBER_CATEGORIES);
/**
 * Shared by the whole module, as a refresher made at each call couldn't remember an earlier one.
 */
const categoryRefresh = RefreshCreator({ timeInSeconds: 180 });
export const refreshMemberCategories = (): Thunk<Observable<unknown>> => (dispatch) =>
  categoryRefresh({ func: () => dispatch(fetchMemberCategories()) });

export const createMemberCategory = (category: CategoryDraft): UrlBuilder =>
  memberUrl('POST', [CATEGORIES, ''], { body: category });
export const createCategory = (category: CategoryDraft) =>
  requestAction(createMemberCategory(category), CREATE_MEMBER_CATEGORY);
/**
 * Needs a category with an _id, because the path would otherwise end in an empty segment.
 * updateCategory checks this first.
 */
export const updateMemberCategory = (category: CategoryDraft): UrlBuilder =>
  memberUrl('PUT', [CATEGORIES, category._id ?? ''], { body: category });

/** A category without an identifier is new, and the signed-in member's. */
export const updateCategory =
  (category: CategoryDraft): RequestThunk<unknown> =>
  (dispatch, getState) => {
    if (category._id) return dispatch(requestAction(updateMemberCategory(category), UPDATE_MEMBER_CATEGORY));
    const { profile } = (getState() as BackOfficeState).memberUserProfile;
    // The owner is set last and so replaces any _ownerId in the draft; it is undefined while no
    // profile is loaded.
    return dispatch(createCategory({ ...category, _ownerId: profile?._id }));
  };

export const removeCategoryUrl = (categoryId: Id): UrlBuilder =>
  memberUrl('DELETE', [CATEGORIES, categoryId]);
/**
 * The address needs the identifier alone, but the action carries the whole category.
 */
export const removeCategory = (category: OwnedCategory) =>
  requestAction(removeCategoryUrl(category._id), REMOVE_CATEGORY, category);
