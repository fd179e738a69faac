/*
 * Keeps open portals as a stack in which showing one replaces any other of its type. Hiding goes
 * by type or takes the top one.
 */
import { List } from 'immutable';
import { HIDE_CURRENT_PORTAL, HIDE_PORTAL, SHOW_PORTAL } from '@/core/store/actions/appActionTypes';
import type { PortalSystemState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

const initialState: PortalSystemState = { portals: List() };

/**
 * Without a match the list itself is returned, so that `HIDE_PORTAL` can compare references and
 * keep the state.
 */
const withoutType = ({ portals }: PortalSystemState, type: string): PortalSystemState['portals'] =>
  portals.some((portal) => portal.type === type) ? portals.filter((portal) => portal.type !== type) : portals;

export const portalSystem = (state = initialState, action: AppAction): PortalSystemState => {
  switch (action.type) {
    case SHOW_PORTAL:
      // Showing a type again moves it to the top: with A and B open, showing A leaves B, then the
      // new A.
      return { portals: withoutType(state, action.portal.type).push(action.portal) };
    case HIDE_PORTAL: {
      const portals = withoutType(state, action.portalType);
      return portals === state.portals ? state : { portals };
    }
    case HIDE_CURRENT_PORTAL:
      return state.portals.isEmpty() ? state : { portals: state.portals.pop() };
    default:
      return state;
  }
};
