import { Map } from 'immutable';
import type { Track } from '@/core/model/records/tracks';
import { FETCH_TRACK, FETCH_TRACKS, STORE_CONTENT } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { TracksState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { keepSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';
import { keyById } from './sliceHelpers';

const initialState: TracksState = { tracks: Map(), status: null, since: null, hasFetchTracks: false };

const storeTrack = (state: TracksState, track: Track): TracksState => ({
  ...state,
  tracks: state.tracks.set(track._id, track),
});

export const tracks = (state = initialState, action: AppAction): TracksState => {
  switch (action.type) {
    case FETCH_TRACKS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_TRACKS): {
      const fetched: readonly Track[] = action.payload?.results ?? [];
      return {
        // The answer is whole: a track that it lacks is no longer the learner's.
        tracks: keepSame(state.tracks, keyById(fetched)),
        status: 'loading-success',
        ...moveCursor(state, action, fetched, 'lastUpdate'),
        hasFetchTracks: true,
      };
    }
    case reject(FETCH_TRACKS):
      return { ...state, status: 'loading-error', hasFetchTracks: true };
    case resolve(FETCH_TRACK):
      return storeTrack(state, action.payload);
    case STORE_CONTENT:
      return action.subType === 'track' ? storeTrack(state, action.payload) : state;
    case REHYDRATE: {
      const restored = restoreSlice('tracks', initialState, action);
      return restored ? { ...restored, status: null, hasFetchTracks: false } : state;
    }
    default:
      return state;
  }
};
