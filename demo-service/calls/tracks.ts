/*
 * Answers the calls about tracks and categories, for reading alone. The tracks come from
 * `getTracks` for the person's organisation, and the favourites are built as one more track for
 * the person. Search looks through the organisation's tracks and leaves the favourites out.
 */
import { categories } from '../content/categories';
import { COMPANY } from '../content/organisationIds';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { changedSince, getFavouritesTrack, getTracks } from '../lessons';
import { createSearch } from '../search';

const getOwnTracks = ({ organisation }: Call) => getTracks(organisation._memberId);

/**
 * The favourites stand beside the organisation's tracks here, so that their id can be opened like
 * that of another track. An unknown id gives undefined, which the route turns into a 404.
 */
const findTrack = (call: Call) =>
  [...getOwnTracks(call), getFavouritesTrack(call.data, call.person)].find(
    ({ _id }) => _id === call.params.id,
  );

export const trackCalls = [
  route('GET', '{seg}/tracks/{size}/{page}', (call) => ({ results: getOwnTracks(call) })),
  route('GET', '{seg}/tracks/playlist', ({ data, person }) => ({
    results: [getFavouritesTrack(data, person)],
  })),
  route('GET', '{seg}/tracks/{id}', (call) => {
    const track = findTrack(call);
    if (!track) throw new Refusal(404, { message: 'No such track' });
    return track;
  }),
  route('GET', '{seg}/track/search', (call) => {
    const isFound = createSearch(call.query);
    return { results: getOwnTracks(call).filter(({ title, description }) => isFound(title, description)) };
  }),
  route('GET', '{seg}/categories', ({ organisation, query }) => ({
    results: organisation._memberId === COMPANY ? changedSince(categories, query.since) : [],
    deleted: [],
  })),
];
