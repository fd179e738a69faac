import { id, newId } from '../content/ids';
import { COMPANY } from '../content/organisationIds';
import { people } from '../content/people';
import { type PlacedLesson, placedLessons } from '../content/tracks';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { showPerson } from '../people';

const getLessons = ({ organisation, query }: Call): readonly PlacedLesson[] =>
  organisation._memberId === COMPANY && (!query.since || query.since === 'null') ? placedLessons : [];

const findLesson = (lessonId: string | undefined): PlacedLesson => {
  const lesson = placedLessons.find(({ _id }) => _id === lessonId);
  if (!lesson) throw new Refusal(404);
  return lesson;
};

const describeActivity = ({ _id, metrics }: PlacedLesson) => ({ _id, ...metrics });

const getRanking = ({ data, params }: Call) =>
  people
    .filter(({ groups }) => groups.includes(1))
    .map((person) => showPerson(data, person))
    .map(({ _id, userName, userImg, points }) => {
      const own = data.records.progress.filter(
        (record) => record._lessonId === params.id && record._userId === _id,
      );
      const score = own.length
        ? Math.max(...own.map((record) => Number(record.score) || 0))
        : (points * 7) % 30;
      return { _userId: _id, userName, userImg, score, points };
    })
    .sort((one, other) => other.score - one.score)
    .map((entry, index) => ({ ...entry, rank: index + 1 }));

const keepUnder =
  (kind: string, getKey: (call: Call) => unknown) =>
  (call: Call): object => {
    const key = String(getKey(call) ?? newId());
    return call.data.keep(kind, key, { ...call.body, from: call.personId }, newId);
  };

export const lessonCalls = [
  route('GET', '{seg}/lessons/private', (call) => ({ results: getLessons(call) })),
  route('GET', '{seg}/lessons/private/access', ({ organisation }) =>
    organisation._memberId === COMPANY ? placedLessons.map(({ _id }) => _id) : [],
  ),
  route('GET', '{seg}/lessons/track/{trackId}', ({ params }) => ({
    results: placedLessons.filter(({ _accessingTrackIds }) =>
      _accessingTrackIds.includes(params.trackId ?? ''),
    ),
  })),
  route('GET', '{seg}/lessons/catalog/200/1', () => ({ results: [] })),
  route('GET', '{seg}/lesson-external', () => ({ results: [], deleted: [] })),
  route('GET', '{seg}/lessons/most-recent', () => placedLessons.map(({ _id }) => _id).reverse()),
  route('GET', '{seg}/lessons/search', ({ query, language }) => {
    const wanted = (query.textSearch ?? '').toLowerCase();
    return {
      results: placedLessons.filter(({ title }) => title.in(language).toLowerCase().includes(wanted)),
    };
  }),
  route('GET', '{seg}/lessons/distributed-contents', () => ({
    distributedContentIds: [id('lesson', 4), id('lesson', 8)],
    distributedContentIdsByGroup: { [id('group', 1)]: [id('lesson', 4)] },
    distributedContentIdsByUser: { [id('person', 1)]: [id('lesson', 8)] },
  })),
  route('GET', '{seg}/lessons/{id}', ({ params }) => findLesson(params.id)),
  route('GET', '{seg}/lessons/{id}/chapters', ({ params }) => {
    const { _id, chapters } = findLesson(params.id);
    return { _id, chapters };
  }),
  route('GET', 'user/lessons/{id}/images-descriptions', () => []),
  route('GET', '{seg}/lessons/{id}/recommandations', ({ params }) => {
    const { _id, categories } = findLesson(params.id);
    const related = placedLessons.filter(
      (lesson) => lesson._id !== _id && lesson.categories.some((category) => categories.includes(category)),
    );
    return { relatedContent: { lessons: related.slice(0, 4).map((lesson) => ({ _id: lesson._id })) } };
  }),
  route('GET', '{seg}/lessons/{id}/users', ({ data, query, personId }) => {
    const wanted = (query.search ?? '').toLowerCase();
    const found = people
      .filter(({ groups }) => groups.includes(1))
      .map((person) => showPerson(data, person))
      .filter(({ _id, userName }) => _id !== personId && userName.toLowerCase().includes(wanted));
    return { results: found.slice(0, Number(query.maxResults) || 50) };
  }),
  route('GET', '{seg}/lessons/{id}/scores', getRanking),
  route('GET', '{seg}/lessons/{id}/lessons-active', ({ data, params, query }) =>
    data.records.progress
      .filter(
        (record) => record._lessonId === params.id && record._userId === query.userId && record.isArchived,
      )
      .map((record, index) => ({ ...record, version: index + 1 })),
  ),
  route('GET', '{seg}/lessons/{id}/comments', ({ data, params }) =>
    data.getKept('discussion').filter(({ _lessonId }) => _lessonId === params.id),
  ),
  route('GET', '{seg}/lesson-activity', () => placedLessons.map(describeActivity)),
  route('GET', '{seg}/lesson-activity/{lessonId}', ({ params }) =>
    describeActivity(findLesson(params.lessonId)),
  ),
  route(
    'POST',
    'member/lessons/{id}/rateLesson',
    keepUnder('rating', ({ params, personId }) => `${params.id}/${personId}`),
  ),
  route(
    'POST',
    'user/lessons/{id}/share/{userId}',
    keepUnder('lesson-share', ({ params }) => `${params.id}/${params.userId}`),
  ),
  route(
    'POST',
    '{seg}/lesson-suggestion',
    keepUnder('suggestion', ({ body }) => body.clientId),
  ),
  route('GET', '{seg}/content/bycode/{code}', ({ params }) => {
    const lesson = placedLessons.find(({ barcodes }) =>
      (barcodes as readonly { value: string }[]).some(({ value }) => value === params.code),
    );
    if (!lesson) throw new Refusal(404);
    return { type: 'lesson', data: lesson };
  }),
  route('GET', '{seg}/content/byid/{id}', ({ params }) => ({ type: 'lesson', data: findLesson(params.id) })),
];
