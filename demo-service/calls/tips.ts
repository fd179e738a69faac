/*
 * Answers the calls about tips: lists, search, saving, reactions, shares, translation and reading
 * progress. A call arrives through a route in `tipCalls` and reads or changes records in
 * `call.data`. Lists start from `getReadable` or `getOwn` and get their counts added on the way
 * out, while a call that opens one tip goes through `findTip`, which also decides whether the
 * person may read it. Each `Refusal` is thrown before the first change to the data, so a refused
 * call leaves the records as they were.
 */
import type { TimelineAction } from '../../src/core/model/records/social';
import type { ActiveTip } from '../../src/core/model/records/tips';
import { uniteTipProgress } from '../../src/core/model/tip/uniteTipProgress';
import { newId } from '../content/ids';
import type { Fields, Stored } from '../data';
import { addToFeed } from '../feed';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { changedSince } from '../lessons';
import { searchPeople, showPerson, showPersonById } from '../people';
import { isSameQuestion } from '../rules/sameQuestion';
import { createSearch } from '../search';
import { getReaderGroups, isForCoach, isPublished, mayPersonRead, mayRead } from '../tips';

const MOST_READERS = 50;

/**
 * Reactions are stored and compared by these exact words. `getMetrics` counts by the same
 * spelling, so with a change here alone new reactions would miss its counts.
 */
const MOODS = ['like', 'usefull'] as const;

const getTips = ({ data }: Call): readonly Stored[] => data.getKept('tip');

/** Answers to coaches stand beside their milestone, in no list. */
const isListed = (tip: Fields): boolean => isPublished(tip) && !isForCoach(tip);

const isSheet = ({ tipsType }: Fields): boolean => tipsType === 'product-sheet';

const getReadable = (call: Call): readonly Stored[] =>
  getTips(call).filter((tip) => isListed(tip) && mayRead(call.data, call.person, tip));

const getOwn = (call: Call): readonly Stored[] =>
  getTips(call).filter(({ _creatorId }) => _creatorId === call.person._id);

/** What somebody has created, as far as the reader may see it. */
export const getReadableTipsOf = (call: Call, creatorId: string): readonly Stored[] =>
  creatorId === call.person._id
    ? getOwn(call)
    : getReadable(call).filter((tip) => tip._creatorId === creatorId);

/** By either identifier. */
const findTip = (call: Call, key = call.params.id): Stored => {
  const tip = getTips(call).find(({ _id, cid }) => _id === key || cid === key);
  // A tip that the person may not read gets the same 404 as one that does not exist, so the answer
  // does not tell the two apart.
  if (!tip || !mayRead(call.data, call.person, tip)) throw new Refusal(404, { message: 'No such tip' });
  return tip;
};

const countMoods = ({ data }: Call, { _id }: Stored, moodType: string): number =>
  data.getKept('mood').filter((mood) => mood._tipsId === _id && mood.type === moodType).length;

const getMetrics = (call: Call, tip: Stored) => ({
  likes: countMoods(call, tip, 'like'),
  usefulls: countMoods(call, tip, 'usefull'),
  shares: call.data.getKept('tip-share').filter(({ _tipsId }) => _tipsId === tip._id).length,
  views: call.data.getKept('active-tip').filter(({ _tipsId }) => _tipsId === tip._id).length,
});

const withMetrics = (call: Call, tip: Stored): Stored => ({ ...tip, metrics: getMetrics(call, tip) });

const list = (call: Call, tips: readonly Stored[]): readonly Stored[] =>
  tips.map((tip) => withMetrics(call, tip));

const ACTIONS: Readonly<Record<string, TimelineAction['actionType']>> = {
  information: 'activity-tips-news-published',
  question: 'activity-tips-question-published',
};

const getQuestions = (tip: Fields | undefined): readonly Fields[] | undefined =>
  ((tip?.notion as Fields | undefined)?.quizz as Fields | undefined)?.questions as Fields[] | undefined;

/**
 * Answers name the question that they are for: it is called the same, however often its tip is saved. One with other choices is
 * another question, which nobody has answered yet.
 */
const nameQuestions = (tip: Fields, known: Fields | undefined): Fields => {
  // Questions are compared by position: the second one sent with the second one known. If
  // `isSameQuestion` accepts the pair, the known `_id` stays and earlier answers still point to
  // it. Otherwise, or without an earlier one, the question gets a new id.
  const questions = getQuestions(tip)?.map((question, index) => {
    const earlier = getQuestions(known)?.[index];
    return { ...question, _id: earlier && isSameQuestion(question, earlier) ? earlier._id : newId() };
  });
  const notion = tip.notion as Fields;
  return questions
    ? { ...tip, notion: { ...notion, quizz: { ...(notion.quizz as Fields), questions } } }
    : tip;
};

const saveTip = (call: Call): Stored => {
  const { data, params, body, person, organisation } = call;
  const cid = params.cid ?? '';
  const known = data.find('tip', cid);
  if (known && known._creatorId !== person._id)
    throw new Refusal(403, { message: 'Somebody else wrote this' });
  // Nothing is kept under this `cid`, yet the body carries an `_id` or `removeTips` has left its
  // mark: the tip counts as deleted, and a late save must not bring it back.
  if (!known && (body._id || data.find('deleted-tip', cid)))
    throw new Refusal(410, { message: 'This was deleted' });
  // The times are compared as text, which needs one format for both, in which text order is time
  // order. An equal time passes, and a body without `updatedAt` skips the check.
  if (known && body.updatedAt && String(body.updatedAt) < String(known.updatedAt))
    throw new Refusal(409, { message: 'This was changed since' });
  const rules = organisation.socialLearningConfig?.ugcConfig?.tipsTypeConfig ?? [];
  // One rule that demands validation for this type is enough to make the tip wait. Answers to
  // coaches do not wait, whatever the rules say, and without rules nothing does.
  const mustWait =
    !isForCoach(body) &&
    rules.some(({ tipType, requireValidation }) => tipType === body.tipsType && requireValidation);
  const updatedAt = data.now();
  // The order of the fields matters. `status` stands before the body, which may replace it; the
  // fields after the body win over it, so nobody can send their own author, times or validation.
  // `createdAt` survives later saves.
  const tip = data.receive('tip', cid, {
    status: 'draft',
    ...nameQuestions(body, known),
    cid,
    createdAt: known?.createdAt ?? updatedAt,
    updatedAt,
    validationStatus: mustWait ? 'pending' : 'validated',
    author: showPerson(data, person),
    _creatorId: person._id,
  });
  // The key is built from the `cid`, so each save of one tip names the same feed entry. Types that
  // `ACTIONS` does not know get the general action.
  if (isListed(tip) && !isSheet(tip))
    addToFeed(data, {
      key: `tip/${cid}`,
      actionType: ACTIONS[String(tip.tipsType)] ?? 'activity-tips-published',
      feedIds: getReaderGroups(tip),
      content: { tipCid: cid, userId: person._id },
    });
  return withMetrics(call, tip);
};

const readMood = ({ query, body }: Call): string => {
  const type = String(query.moodType ?? body.moodType);
  if (!MOODS.some((mood) => mood === type)) throw new Refusal(400, { message: 'No such reaction' });
  return type;
};

/**
 * The key must be put together just as in `addMood` and `getOwnMoods`: tip, person, mood.
 * Otherwise a reaction could be added but no longer found or taken back.
 */
const forgetMood = (call: Call, type: string): void =>
  call.data.forget('mood', `${findTip(call)._id}/${call.person._id}/${type}`);

/** A person has one mood about a tip: a new one takes the other's place. */
const addMood = (call: Call): object => {
  const { data, person } = call;
  const type = readMood(call);
  const { _id } = findTip(call);
  for (const other of MOODS) if (other !== type) forgetMood(call, other);
  data.receive('mood', `${_id}/${person._id}/${type}`, { type, _tipsId: _id, _userId: person._id });
  return {};
};

/** The person's own reactions, by tip. */
const getOwnMoods = (call: Call) =>
  Object.fromEntries(
    getTips(call).map(({ _id }) => [
      _id,
      Object.fromEntries(
        MOODS.map((mood) => [mood, call.data.find('mood', `${_id}/${call.person._id}/${mood}`) ? 1 : 0]),
      ),
    ]),
  );

/** Chooses the answer to a question, or takes the choice back. */
const chooseDiscussion = (call: Call): object => {
  const { data, events, params, person } = call;
  const tip = findTip(call);
  if (tip._creatorId !== person._id) throw new Refusal(403, { message: 'Only who asked can choose' });
  const discussion = data.find('discussion', params.discussionId ?? '');
  if (!discussion) throw new Refusal(404, { message: 'No such discussion' });
  // Choosing the chosen discussion again takes the choice back: with A chosen, a call for A clears
  // the field, and a call for B moves the choice to B.
  const isSelected = tip._selectedDiscussionId !== discussion._id;
  const _selectedDiscussionId = isSelected ? discussion._id : undefined;
  data.keep('tip', String(tip.cid), { _selectedDiscussionId, updatedAt: data.now() });
  for (const other of data.getKept('discussion').filter(({ _tipsId }) => _tipsId === tip._id)) {
    const isSelectedDiscussion = isSelected && other._id === discussion._id;
    // A missing mark counts as false. Discussions whose mark stays as it is are skipped, so moving
    // the choice from A to B sends two events, however many discussions the tip has.
    if (isSelectedDiscussion === (other.isSelectedDiscussion ?? false)) continue;
    events.sendDiscussion(data.keep('discussion', other._id, { isSelectedDiscussion }));
  }
  return {};
};

const removeTips = (call: Call): object => {
  const own = getOwn(call).map(({ cid }) => String(cid));
  const wanted = call.getList('tipsCids');
  // The whole list is checked before the first deletion, so one tip of somebody else refuses the
  // call and nothing is lost. A `cid` that is not kept passes.
  if (wanted.some((cid) => call.data.find('tip', cid) && !own.includes(cid)))
    throw new Refusal(403, { message: 'Somebody else wrote this' });
  for (const cid of wanted) {
    call.data.forget('tip', cid);
    call.data.keep('deleted-tip', cid, {});
  }
  return {};
};

const translate = (call: Call): Stored => {
  const tip = findTip(call, call.params.cid);
  const language = String(call.body.target_lang ?? call.language);
  const notion = (tip.notion ?? {}) as Fields;
  // The text stays in its own language and gets a mark in front: 'Hello' for 'fr' becomes '[fr]
  // Hello'. A missing text leaves just the mark. The stored tip does not change.
  const mark = (text: unknown): string => `[${language}] ${text ?? ''}`;
  return {
    ...tip,
    lang: language,
    notion: { ...notion, name: mark(notion.name), content: mark(notion.content) },
  };
};

const share = (call: Call): object => {
  const { data, params, person } = call;
  const tip = findTip(call);
  // Sender, tip and receiver make up the key, so sharing the same tip with the same person again
  // names the same record and the same feed entry.
  const key = `${person._id}/${tip._id}/${params.userId}`;
  const shared = { _userId: person._id, _tipsId: tip._id, _receiverId: params.userId };
  data.receive('tip-share', key, shared, `${tip._id}/${params.userId}`);
  const content = { tipCid: String(tip.cid), userId: person._id };
  addToFeed(data, { key, actionType: 'activity-share-tips', feedIds: getReaderGroups(tip), content });
  return {};
};

/** Whom the tip can be shared with. */
const searchReaders = (call: Call) => {
  const { data, person, query } = call;
  const tip = findTip(call);
  // The search has no limit, because people who may not read the tip are dropped afterwards. With
  // a limit of 50 here, 30 such people would leave 20 results even if more readers exist.
  const found = searchPeople(data, person, query.search, Number.POSITIVE_INFINITY);
  const readers = found.filter(({ _id }) => mayPersonRead(data, _id, tip));
  return { results: readers.slice(0, Number(query.maxResults) || MOST_READERS) };
};

const saveActiveTip = ({ data, params, body, person }: Call): Stored => {
  const { clientId = '' } = params;
  const key = `${person._id}/${clientId}`;
  const known = data.find('active-tip', key) as unknown as ActiveTip | undefined;
  const sent = { ...body, clientId, _userId: person._id } as unknown as ActiveTip;
  // What is known is united with what was sent, not replaced by it; a first record is taken as
  // sent. The person is part of the key, so equal `clientId`s of two people do not meet.
  const record = known ? uniteTipProgress(known, sent) : sent;
  return data.receive('active-tip', key, { ...record }, clientId);
};

export const tipCalls = [
  route('GET', '{seg}/tips', (call) =>
    list(
      call,
      changedSince(
        getReadable(call).filter((tip) => !isSheet(tip)),
        call.query.since,
      ),
    ),
  ),
  route('GET', '{seg}/tips/{id}', (call) => withMetrics(call, findTip(call))),
  route('GET', '{seg}/tips/own', (call) => list(call, getOwn(call))),
  route('GET', '{seg}/tips/search', (call) => {
    const isFound = createSearch(call.query);
    const tips = getReadable(call).filter(({ notion }) =>
      isFound((notion as Fields)?.name, (notion as Fields)?.content),
    );
    return { results: list(call, tips) };
  }),
  route('GET', '{seg}/tips/metrics', getOwnMoods),
  route('GET', '{seg}/tips/metrics/{cid}', (call) => getMetrics(call, findTip(call, call.params.cid))),
  route('GET', '{seg}/tips/{id}/users', searchReaders),
  route('GET', '{seg}/tips/{id}/reactions', (call) => {
    const { _id } = findTip(call);
    return call.data
      .getKept('mood')
      .filter(({ _tipsId }) => _tipsId === _id)
      .map(({ type, _userId }) => ({ type, _userId, user: showPersonById(call.data, _userId) }));
  }),
  route('POST', '{seg}/tips/{id}/rate', addMood),
  route('DELETE', '{seg}/tips/{id}/rate', (call) => {
    forgetMood(call, readMood(call));
    return {};
  }),
  route('POST', '{seg}/tips/{cid}/translate', translate),
  route('PUT', '{seg}/tips/{id}/discussions/{discussionId}', chooseDiscussion),
  route('DELETE', '{seg}/tips', removeTips),
  route('POST', 'user/tips/{id}/share/{userId}', share),
  route('GET', '{seg}/active-tips', ({ data, person }) =>
    data.getKept('active-tip').filter(({ _userId }) => _userId === person._id),
  ),
  route('POST', '{seg}/active-tips/{clientId}', saveActiveTip),
  route('GET', '{seg}/product-sheets', (call) =>
    list(call, changedSince(getReadable(call).filter(isSheet), call.query.since)),
  ),
  route('GET', '{mem}/tips', (call) => list(call, getOwn(call))),
  route('PUT', 'member/tips/{cid}', saveTip),
  route('GET', 'member/videos/signed-upload-request', ({ media, query }) => media.offer(query.mimeType)),
];
