/*
 * Decides which tracks and lessons an organisation reaches, and lays each person's favourites over
 * them. Favourites are records in `data`, one for a person and a lesson, while the lessons
 * themselves are shared by everybody. `getAllLessons` therefore first filters the shared lessons
 * by the organisation's tracks and then gives each one to `forPerson`, which returns a changed
 * copy where a record exists. Dates are compared as text throughout, which needs them all in the
 * same ISO form.
 */
import type { Track } from '../src/core/model/records/tracks';
import type { Authored } from './content/authored';
import { t } from './content/authored';
import { id } from './content/ids';
import { picture } from './content/media';
import { CARE, COMPANY } from './content/organisationIds';
import type { Person } from './content/people';
import { type PlacedLesson, placedLessons, tracks } from './content/tracks';
import type { Data, Fields } from './data';

/** The care home borrows some of the company's tracks. */
const BORROWED = [id('track', 2), id('track', 5)];

/**
 * The company has all tracks, the care home the borrowed ones, and an unknown organisation gets an
 * empty list.
 */
export const getTracks = (organisationId: string): readonly Authored<Track>[] => {
  if (organisationId === COMPANY) return tracks;
  return organisationId === CARE ? tracks.filter(({ _id }) => BORROWED.includes(_id)) : [];
};

// Favourites: a track of each person's own

export const getFavouritesId = ({ _id }: Person): string => `5eed0fff${_id.slice(8)}`;

/**
 * The earliest date that a favourites track can show, so that one without any records still has a
 * `lastUpdate`.
 */
const FIRST_DAY = '2025-01-06T08:00:00.000Z';

/**
 * A favourite that was taken back stays as a record with `isKept` false, so that the date of its
 * removal can still reach the devices.
 */
interface Favourite {
  readonly isKept: boolean;
  readonly changedAt: string;
}

const getFavourite = (data: Data, person: Person, lessonId: string): Favourite | undefined => {
  const found = data.find('favourite', `${person._id}/${lessonId}`);
  return found && { isKept: found.isKept === true, changedAt: String(found.changedAt) };
};

export const setFavourite = (data: Data, person: Person, lessonId: string, isKept: boolean): void => {
  // Repeating a choice writes nothing and leaves `changedAt` alone. No record counts as not kept,
  // so taking back what was never a favourite leaves no record either.
  if ((getFavourite(data, person, lessonId)?.isKept ?? false) === isKept) return;
  const favourite = { _userId: person._id, _lessonId: lessonId, isKept, changedAt: data.now() };
  data.keep('favourite', `${person._id}/${lessonId}`, favourite);
};

/**
 * `lastUpdate` is the latest change among the person's records, and those taken back count too: a
 * removal also makes the track newer.
 */
export const getFavouritesTrack = (data: Data, person: Person): Authored<Track> => ({
  _id: getFavouritesId(person),
  title: t('My favourites', 'Mes favoris'),
  description: t('What you want to find again.', 'Ce que vous voulez retrouver.'),
  trackType: 'favorite-playlist',
  rank: 0,
  categories: [],
  icons: picture('heart', 'red'),
  subTracks: [],
  creationDate: FIRST_DAY,
  lastUpdate: data
    .getKept('favourite')
    .filter(({ _userId }) => _userId === person._id)
    .map(({ changedAt }) => String(changedAt))
    .concat(FIRST_DAY)
    .sort()
    .at(-1),
  validationParams: { type: 'all-lessons' },
  _recommendedUserGroupIds: [],
  contentAccessOptions: { showInForMeTrackWidget: false },
});

/** A lesson as one person has it: favourites stand among its tracks, and count as a change of the lesson. */
const forPerson = (data: Data, person: Person, lesson: PlacedLesson): PlacedLesson => {
  const favourite = getFavourite(data, person, lesson._id);
  if (!favourite) return lesson;
  const _trackId = getFavouritesId(person);
  const lastUpdate =
    favourite.changedAt > String(lesson.lastUpdate) ? favourite.changedAt : lesson.lastUpdate;
  // Once taken back, the favourite only moves the lesson's date; the track is no longer added.
  if (!favourite.isKept) return { ...lesson, lastUpdate };
  // New arrays are built because the lesson is shared: a push would show one person's favourite to
  // everybody.
  return {
    ...lesson,
    lastUpdate,
    _accessingTrackIds: [...lesson._accessingTrackIds, _trackId],
    _trackOrganization: [...lesson._trackOrganization, { _trackId, rank: lesson.rank }],
  };
};

interface Learner {
  readonly data: Data;
  readonly person: Person;
  readonly organisation: { readonly _memberId: string };
}

const isCatalogTrack = (trackId: string): boolean =>
  tracks.some(({ _id, trackType }) => _id === trackId && trackType === 'catalog');

/** Everything that the person may reach. */
export const getAllLessons = ({ data, person, organisation }: Learner): readonly PlacedLesson[] => {
  // One track in common is enough to reach a lesson. A lesson without any track belongs to the
  // company alone.
  const trackIds = new Set(getTracks(organisation._memberId).map(({ _id }) => _id));
  return placedLessons
    .filter(
      ({ _accessingTrackIds: own }) =>
        own.some((trackId) => trackIds.has(trackId)) || (!own.length && organisation._memberId === COMPANY),
    )
    .map((lesson) => forPerson(data, person, lesson));
};

/**
 * A lesson that stands in a catalogue track and in another one is both in the catalogue and
 * private.
 */
export const isInCatalog = ({ _accessingTrackIds: own }: PlacedLesson): boolean => own.some(isCatalogTrack);

/** Reached in another way than through the open catalogue. */
export const isPrivate = ({ _accessingTrackIds: own }: PlacedLesson): boolean =>
  !own.length || own.some((trackId) => !isCatalogTrack(trackId));

/**
 * Gives the shared lesson, without anybody's favourites laid over it, or `undefined` for an
 * unknown id.
 */
export const findLesson = (lessonId: unknown): PlacedLesson | undefined =>
  placedLessons.find(({ _id }) => _id === lessonId);

/** Only what is newer than the greatest date that the device holds. */
export const changedSince = <Item extends object>(
  items: readonly Item[],
  since: string | undefined,
): readonly Item[] => {
  // The text `null` counts as no date, like an empty one, and brings the whole list.
  if (!since || since === 'null') return items;
  // `updatedAt` goes before `lastUpdate`, and an equal date is left out. An item with neither
  // reads as the text `undefined`, which sorts behind any digit, so it is kept.
  return items.filter((item) => {
    const { lastUpdate, updatedAt } = item as Fields;
    return String(updatedAt ?? lastUpdate) > since;
  });
};
