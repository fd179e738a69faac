/*
 * Works out which files belong to which owner, as claims on the media kept offline. findClaims
 * reads them from the answer to a request and covers a whole kind at once, while claimOfLesson
 * makes the claim of a single lesson from its chapters. The collectors find the files; this code
 * only groups them.
 */
import type { Id } from '@/core/model/records/common';
import type { Chapter, Lesson } from '@/core/model/records/lessons';
import {
  FETCH_ALL_DESIGNS,
  FETCH_AVATARS,
  FETCH_TRACKS,
  FETCH_USER_PROFILE,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { QueuedFile } from '@/core/store/state/offline';
import type { AppAction } from '@/core/store/types';
import * as collect from './mediaCollectors';
import type { Claim, OwnerKind } from './owners.native';

/** Everything of a kind that names files. */
interface WholeKind {
  readonly kind: OwnerKind;
  /**
   * An empty list says that nothing of this kind names a file, whereas undefined from findClaims
   * says that the action concerns none of these kinds.
   */
  readonly claims: readonly Claim[];
}

/**
 * Turns files that list their owners into owners that list their files. File a with ids x and y,
 * and file b with y, give x: [a] and y: [a, b]. A file without ids is in no claim.
 */
const groupByOwner = (files: readonly QueuedFile[]): readonly Claim[] => {
  const owners = new Map<Id, QueuedFile[]>();
  for (const file of files)
    for (const owner of file.ids) owners.set(owner, [...(owners.get(owner) ?? []), file]);
  return [...owners].map(([owner, media]) => ({ owner, media }));
};

/** What an answer says about the files of tracks, designs, the profile and its levels. Only levels come in parts. */
export const findClaims = ({ type, payload }: AppAction, state: AppState): WholeKind | undefined => {
  switch (type) {
    case resolve(FETCH_ALL_DESIGNS):
      return {
        kind: 'design',
        claims: groupByOwner(collect.getFilesToDownloadInConfigs(payload?.allConfigs)),
      };
    case resolve(FETCH_TRACKS):
      return { kind: 'track', claims: groupByOwner(collect.getFilesToDownloadInTracks(payload?.results)) };
    case resolve(FETCH_USER_PROFILE):
      return { kind: 'profile', claims: groupByOwner(collect.getFilesToDownloadInUserProfile(payload)) };
    case resolve(FETCH_AVATARS): {
      // Taken from the store and not from the payload, which may hold only some levels. The state
      // must therefore be the one after the reducer ran, or the new levels are missing.
      const levels = [...state.avatars.avatars.values()];
      return { kind: 'avatar', claims: groupByOwner(collect.getFilesToDownloadInAvatars(levels)) };
    }
    default:
      return undefined;
  }
};

export const claimOfLesson = (lesson: Lesson, chapters: readonly Chapter[]): Claim => {
  // The chapters come last so that they win over any that the lesson carries. The lesson may be no
  // more than an _id; its date is then undefined.
  const whole = { ...lesson, chapters };
  return {
    owner: lesson._id,
    media: collect.getFilesToDownloadInSingleLesson(whole),
    packages: collect.getPackagesInLesson(whole),
    date: lesson.lastUpdate,
  };
};
