/*
 * Keeps designs in an insertion-ordered map keyed by `_id`, with an optional default design beside
 * it. A full fetch replaces the map, an initial design only fills a gap, and an answered
 * onboarding request strips the compulsory fields from one entry. Logout empties the map unless
 * told to keep it, and carries the default design over either way.
 */
import { OrderedMap } from 'immutable';
import type { MemberConfig } from '@/core/model/records/organisation';
import {
  FETCH_ALL_DESIGNS,
  INIT_DESIGN,
  LOGOUT,
  OVERRIDE_DEFAULT_DESIGN,
  UPDATE_PROFILE_ONBOARDING_USER_EXT_DATA_FOR_CURRENT_USER,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { MemberDesignState } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: MemberDesignState = { allDesigns: OrderedMap() };

/** The user has filled what the organisation asked for. */
const removeCompulsoryFields = (
  state: MemberDesignState,
  config: MemberConfig | undefined,
): MemberDesignState => {
  // Without a config the last design in insertion order is meant, so the order of the map matters
  // here. A config whose id is not stored changes nothing.
  const filled = config ? state.allDesigns.get(config._id) : state.allDesigns.last();
  if (!filled) return state;
  // The field is left out of a copy, so the stored design itself is not mutated. Setting an
  // existing key keeps its place in the order.
  const { compulsoryFieldsInfos: _filled, ...others } = filled;
  return { ...state, allDesigns: state.allDesigns.set(filled._id, others) };
};

export const memberDesign = (state = initialState, action: AppAction): MemberDesignState => {
  switch (action.type) {
    case OVERRIDE_DEFAULT_DESIGN:
      return { ...state, defaultDesign: action.overrideDesign };
    case INIT_DESIGN: {
      const config: MemberConfig = action.design;
      // A design already stored under this id wins over the incoming one.
      return state.allDesigns.has(config._id)
        ? state
        : { ...state, allDesigns: state.allDesigns.set(config._id, config) };
    }
    case resolve(FETCH_ALL_DESIGNS): {
      const configs: readonly MemberConfig[] | undefined = action.payload?.allConfigs;
      // An answer without a list keeps the stored designs, whereas an empty list clears them.
      if (!configs) return state;
      return { ...state, allDesigns: OrderedMap(configs.map((config) => [config._id, config] as const)) };
    }
    case resolve(UPDATE_PROFILE_ONBOARDING_USER_EXT_DATA_FOR_CURRENT_USER):
      return removeCompulsoryFields(state, action.originalData?.config);
    case LOGOUT:
      return action.logoutConfig?.keepDesign
        ? state
        : { ...initialState, defaultDesign: state.defaultDesign };
    case REHYDRATE:
      return restoreSlice('memberDesign', initialState, action) ?? state;
    default:
      return state;
  }
};
