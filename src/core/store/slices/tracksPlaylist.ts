import { Map } from 'immutable';
import type { Track } from '@/core/model/records/tracks';
import { FETCH_PLAYLIST_TRACKS } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { TracksPlaylistState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { keepSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';
import { keyById } from './sliceHelpers';

const initialState: TracksPlaylistState = { tracks: Map(), status: null, since: null, hasFetch: false };

export const tracksPlaylist = (state = initialState, action: AppAction): TracksPlaylistState => {
  switch (action.type) {
    case FETCH_PLAYLIST_TRACKS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_PLAYLIST_TRACKS): {
      const fetched: readonly Track[] = action.payload?.results ?? [];
      return {
        tracks: keepSame(state.tracks, keyById(fetched)),
        status: 'loading-success',
        ...moveCursor(state, action, fetched, 'lastUpdate'),
        hasFetch: true,
      };
    }
    case reject(FETCH_PLAYLIST_TRACKS):
      return { ...state, status: 'loading-error', hasFetch: true };
    case REHYDRATE: {
      const restored = restoreSlice('tracksPlaylist', initialState, action);
      return restored ? { ...restored, status: null, hasFetch: false } : state;
    }
    default:
      return state;
  }
};
