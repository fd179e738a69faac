/*
 * Holds one list of image descriptions, which an answer replaces as a whole and a clearing
 * empties. A restored state takes the place of the current one, and if there is none to restore
 * the state stays as it is.
 */
import {
  CLEAR_IMAGES_DESCRIPTIONS,
  FETCH_IMAGES_DESCRIPTIONS,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { ImagesDescriptionsState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: ImagesDescriptionsState = { images: [] };

/** What the organisation's pictures show, for those who cannot see them. */
export const imagesDescriptions = (state = initialState, action: AppAction): ImagesDescriptionsState => {
  switch (action.type) {
    case resolve(FETCH_IMAGES_DESCRIPTIONS):
      // An answer without a payload empties the list.
      return { images: action.payload ?? [] };
    case REHYDRATE:
      return restoreSlice('imagesDescriptions', initialState, action) ?? state;
    case CLEAR_IMAGES_DESCRIPTIONS:
      return initialState;
    default:
      return state;
  }
};
