/*
 * Serves lessons and what people do with them: rating, sharing, favourites, suggestions, rankings
 * and earlier attempts. Nearly everything starts from the list of lessons made for the call, and a
 * lesson that isn't in it gets 404. Ratings and shares are kept as entries of their own and added
 * to the lesson's fixed metrics when activity is read, so the lessons themselves stay unchanged.
 * Lists for the device can be cut down to what changed since its last visit.
 */
import { findPerson } from '../accounts';
import { id, newId } from '../content/ids';
import { describeScene, MEDIA } from '../content/media';
import type { PlacedLesson } from '../content/tracks';
import { addToFeed } from '../feed';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import {
  changedSince,
  getAllLessons,
  getFavouritesId,
  getTracks,
  isInCatalog,
  isPrivate,
  setFavourite,
} from '../lessons';
import { getColleagues, getMembers, isManagerOf, searchPeople } from '../people';
import { rankInLesson } from '../rules/rankings';
import { createSearch } from '../search';

/**
 * The id comes from the path unless a caller gives one. The lookup runs anew at each call, so it
 * shows changes made just before.
 */
const findLesson = (call: Call, lessonId = call.params.id): PlacedLesson => {
  const lesson = getAllLessons(call).find(({ _id }) => _id === lessonId);
  if (!lesson) throw new Refusal(404, { message: 'No such lesson' });
  return lesson;
};

/** What people think of a lesson, with the stars that were given since the demo began. */
const describeActivity = ({ data }: Call, { _id, metrics = {} }: PlacedLesson) => {
  const given = data.getKept('rating').filter(({ _lessonId }) => _lessonId === _id);
  const { score = 0, ratings = 0, view = 0, share = 0 } = metrics;
  const shares = data.getKept('lesson-share').filter(({ _lessonId }) => _lessonId === _id);
  // The lesson's own score is an average, so it is weighted with its number of ratings before new
  // stars are added. A score of 4 from 10 ratings and one new 5 give (40 + 5) / 11, about 4.09.
  // With no ratings at all the answer is 0, as 0 / 0 would give NaN.
  const stars = given.reduce((sum, rating) => sum + Number(rating.score), 0);
  const all = ratings + given.length;
  return {
    _id,
    score: all ? (score * ratings + stars) / all : 0,
    ratings: all,
    view,
    share: share + shares.length,
  };
};

const rate = (call: Call): object => {
  const { data, body, person } = call;
  const score = Number(body.score);
  // Written as a negation so that NaN is refused too: a missing or unreadable score fails both
  // comparisons.
  if (!(score >= 1 && score <= 5)) throw new Refusal(400, { message: 'From one star to five' });
  const { _id } = findLesson(call);
  // The key has lesson and person, so rating again doesn't add a second vote for the same person.
  data.receive('rating', `${_id}/${person._id}`, { _userId: person._id, _lessonId: _id, score });
  return {};
};

const share = (call: Call): object => {
  const { data, params, person } = call;
  const { _id } = findLesson(call);
  // Sender, lesson and receiver make the key, for the share and its feed entry alike.
  const key = `${person._id}/${_id}/${params.userId}`;
  const shared = { _userId: person._id, _lessonId: _id, _receiverId: params.userId };
  data.receive('lesson-share', key, shared, `${_id}/${params.userId}`);
  addToFeed(data, {
    key,
    actionType: 'activity-share-capsule',
    feedIds: [],
    content: { lessonId: _id, userId: person._id },
  });
  return {};
};

/** People have one list of favourites each; lessons go into no other track by hand. */
const changeFavourite =
  (isKept: boolean) =>
  (call: Call): PlacedLesson => {
    const { data, params, person } = call;
    // The track in the path must be the person's own favourites; otherwise the request could name
    // somebody else's list.
    if (params.trackId !== getFavouritesId(person))
      throw new Refusal(403, { message: 'This is not your list' });
    setFavourite(data, person, findLesson(call)._id, isKept);
    // Looked up again after the change, so that the answer shows the lesson as it is now.
    return findLesson(call);
  };

const suggest = ({ data, body, person }: Call): object => {
  // The id from the device is used if there is one and is sent back, so that the device can match
  // the answer to its suggestion.
  const clientId = String(body.clientId ?? newId());
  const suggestion = { ...body, _userId: person._id };
  data.receive('suggestion', `${person._id}/${clientId}`, suggestion, clientId);
  return { clientId };
};

const recommend = (call: Call) => {
  const { _id, categories } = findLesson(call);
  // One shared category is enough. The lesson itself is left out, and the first four of the rest
  // are offered, by id alone.
  const related = getAllLessons(call).filter(
    (lesson) => lesson._id !== _id && lesson.categories.some((category) => categories.includes(category)),
  );
  return { relatedContent: { lessons: related.slice(0, 4).map((lesson) => ({ _id: lesson._id })) } };
};

const listUsers = ({ data, query, person }: Call) => {
  const found = searchPeople(data, person, query.search);
  // Asking for exactly one person without a search means a random one. In other cases the matches
  // are cut to maxResults, or to 50 if that is missing, zero or not a number.
  if (query.maxResults !== '1' || query.search)
    return { results: found.slice(0, Number(query.maxResults) || 50) };
  // Somebody to play against.
  const random = found[Math.floor(Math.random() * found.length)];
  return { results: random ? [random] : [] };
};

/**
 * Chapters and pages are described by their names, and left out if they have no icons. Questions
 * take their text from the scene shown.
 */
const describeImages = (call: Call) =>
  findLesson(call).chapters.flatMap((chapter) => [
    ...[chapter, ...chapter.contentPages]
      .filter(({ icons }) => icons?.length)
      .map(({ icons, name }) => ({ urls: icons?.map(({ url }) => url), description: name })),
    ...(chapter.quizz?.questions ?? []).flatMap(({ icons }) => {
      // A question whose scene gives no description is left out rather than listed with an empty
      // one.
      const description = describeScene(icons);
      return description ? [{ urls: icons?.map(({ url }) => url), description }] : [];
    }),
  ]);

/**
 * Stands in when the query names no group and the short ranking is asked for.
 */
const WAREHOUSE_TEAM = id('group', 1);
const WELL_KNOWN_LESSON = 1;
const LONG_RANKING = 25;

const getScores = (call: Call) => {
  const { data, person, query } = call;
  const lesson = findLesson(call);
  // The lesson with this rank is compared among all colleagues with points, up to 25 of them.
  // Others, or a request for a certain group, are compared within one group.
  const isLong = lesson.rank === WELL_KNOWN_LESSON && !query.userGroupId;
  const players = isLong
    ? getColleagues(data, person)
        .filter(({ points }) => points)
        .slice(0, LONG_RANKING)
    : getMembers(data, query.userGroupId ?? WAREHOUSE_TEAM);
  // Whoever asks played it, whatever group they are in.
  const all = query.userGroupId || players.includes(person) ? players : [...players, person];
  // The asking person is added if they are missing, but not when a group was named: that ranking
  // shows its members alone.
  return rankInLesson(data, lesson, person, all);
};

const getEarlierAttempts = ({ data, params, query, person }: Call) => {
  const learner = query.userId ? findPerson(data, query.userId) : person;
  // One's own attempts are open, and those of others just to their manager. An unknown person gets
  // the same 403 as one who isn't managed.
  if (!learner || !(learner === person || isManagerOf(data, person, learner)))
    throw new Refusal(403, { message: 'These are not your attempts' });
  // Archived records are the earlier attempts; the current one stays out. Versions are counted
  // from 1 in the order of the records, after filtering, so other people's records leave no gaps.
  return data.records.progress
    .filter(
      ({ _lessonId, _userId, isArchived }) =>
        _lessonId === params.id && _userId === learner._id && isArchived,
    )
    .map((record, index) => ({ ...record, version: index + 1 }));
};

/** The partner's course runs from now on. */
const openOutside = (call: Call) => {
  const { data, params } = call;
  if (!findLesson(call).useExternalResults) {
    throw new Refusal(404, { message: 'This lesson has no content outside' });
  }
  const clientId = params.clientId ?? '';
  // The opening time is written once for each clientId. Opening the course again keeps the first
  // time, so the run doesn't start over.
  if (!data.find('outside', clientId)) data.keep('outside', clientId, { openedAt: Date.now() });
  return { status: 200, url: `${MEDIA}files/road-safety.html`, type: 'link', resourceId: 'road-safety' };
};

/** Of tracks that the device doesn't name yet it gets all lessons, however old they are. */
const listPrivateLessons = (call: Call): readonly PlacedLesson[] => {
  const lessons = getAllLessons(call).filter(isPrivate);
  const changed = new Set(changedSince(lessons, call.query.since));
  // Without the parameter the set is empty, and every track outside the catalog counts as new to
  // the device.
  const named = new Set(call.query.alreadyAccessedTracksIds?.split(','));
  const fresh = getTracks(call.organisation._memberId)
    .filter(({ _id, trackType }) => trackType !== 'catalog' && !named.has(_id))
    .map(({ _id }) => _id);
  // Either reason is enough. A lesson unchanged for long is still sent if it lies in a track new
  // to the device, which can't have received it through that track.
  return lessons.filter(
    (lesson) => changed.has(lesson) || lesson._accessingTrackIds.some((trackId) => fresh.includes(trackId)),
  );
};

/**
 * Adding to and removing from favourites are one handler built twice, with the flag that says
 * whether the lesson is kept.
 */
export const lessonCalls = [
  route('GET', '{seg}/lessons/private', (call) => ({ results: listPrivateLessons(call) })),
  route('GET', '{seg}/lessons/private/access', (call) =>
    getAllLessons(call)
      .filter(isPrivate)
      .map(({ _id }) => _id),
  ),
  route('GET', '{seg}/lessons/track/{trackId}', (call) => ({
    results: getAllLessons(call).filter(({ _accessingTrackIds }) =>
      _accessingTrackIds.includes(call.params.trackId ?? ''),
    ),
  })),
  route('GET', '{seg}/lessons/catalog/200/1', (call) => ({
    results: changedSince(getAllLessons(call).filter(isInCatalog), call.query.since),
  })),
  route('GET', '{seg}/lesson-external', () => ({ results: [], deleted: [] })),
  route('GET', '{seg}/lessons/most-recent', (call) =>
    [...getAllLessons(call)].sort((one, other) => other.rank - one.rank).map(({ _id }) => _id),
  ),
  route('GET', '{seg}/lessons/search', (call) => {
    // The test is built once from the query and then used on the title and summary of each lesson.
    const isFound = createSearch(call.query);
    return { results: getAllLessons(call).filter(({ title, summary }) => isFound(title, summary)) };
  }),
  route('GET', '{seg}/lessons/{id}', (call) => findLesson(call)),
  route('GET', '{seg}/lessons/{id}/chapters', (call) => {
    const { _id, chapters } = findLesson(call);
    return { _id, chapters };
  }),
  route('GET', 'user/lessons/{id}/images-descriptions', describeImages),
  route('GET', '{seg}/lessons/{id}/recommandations', recommend),
  route('GET', '{seg}/lessons/{id}/users', listUsers),
  route('GET', '{seg}/lessons/{id}/scores', getScores),
  route('GET', '{seg}/lessons/{id}/lessons-active', getEarlierAttempts),
  route('PUT', '{seg}/lessons/{id}/add-to-playlist/{trackId}', changeFavourite(true)),
  route('PUT', '{seg}/lessons/{id}/remove-from-playlist/{trackId}', changeFavourite(false)),
  route('POST', 'member/lessons/{id}/rateLesson', rate),
  route('GET', '{seg}/lesson-activity', (call) =>
    getAllLessons(call).map((lesson) => describeActivity(call, lesson)),
  ),
  route('GET', '{seg}/lesson-activity/{id}', (call) => describeActivity(call, findLesson(call))),
  route('POST', 'user/lessons/{id}/share/{userId}', share),
  route('POST', '{seg}/lesson-suggestion', suggest),
  route('GET', '{seg}/external-content/{id}/{clientId}', openOutside),
];
