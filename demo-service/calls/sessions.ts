/*
 * Answers the calls about sessions of a lesson: listing, creating, registering, removing and
 * signing. A handler finds the session, makes a changed copy and hands it to saveSession, whose
 * result is the answer. Learners act for themselves through register, while forLearner wraps what
 * presenters do to others and makes the checks they share. Whoever a presenter removes stays among
 * the participants as denied; register looks for that mark, and a presenter who registers the
 * person again takes it away.
 */
import type { LessonSession } from '../../src/core/model/records/tracks';
import { findPerson } from '../accounts';
import { newId } from '../content/ids';
import type { Person } from '../content/people';
import type { Data } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { findLesson } from '../lessons';
import { getColleagues, showPerson } from '../people';
import {
  changeRegistration,
  findSession,
  getRegistration,
  getSessions,
  isPresenter,
  saveSession,
  writeSession,
} from '../sessions';

/**
 * Turns a missing session into a 404, so the handlers that start here can rely on having one.
 */
const getSession = ({ data, params }: Call): LessonSession => {
  const session = findSession(data, params.id);
  if (!session) throw new Refusal(404, { message: 'No such session' });
  return session;
};

/** Drafts and sessions that were called off are shown to nobody. */
const isHeld = ({ status }: LessonSession): boolean => status === 'online' || status === 'finished';

/** Some sessions are only for those who know their code, or who take part. */
const isVisible = (session: LessonSession, person: Person): boolean =>
  session.visibilityModes?.includes('alwaysVisible') !== false ||
  isPresenter(session, person) ||
  Boolean(getRegistration(session, person._id));

/**
 * Held and visible are separate conditions, and both must be met: a presenter does not find their
 * own draft here either, although isVisible would let it through.
 */
const list = (call: Call, isWanted: (session: LessonSession) => boolean = () => true) =>
  getSessions(call.data)
    .filter((session) => session._ownerMemberId === call.organisation._memberId)
    .filter((session) => isHeld(session) && isVisible(session, call.person) && isWanted(session))
    .map((session) => writeSession(call, session));

/**
 * A session without an end is live as long as it is online. One whose end has passed is not, even
 * if its status still says online.
 */
const isLive = ({ hasLive, status, endDate }: LessonSession): boolean =>
  hasLive === true && status === 'online' && (!endDate || endDate > new Date().toISOString());

/**
 * Leaves out i, l, o, 0 and 1, which are easily mistaken for one another. The 31 characters give
 * indexes from 0 to 30, and six of them make a code.
 */
const CODE_LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';
const createCode = (): string =>
  Array.from({ length: 6 }, () => CODE_LETTERS[Math.floor(Math.random() * CODE_LETTERS.length)]).join('');

const create = (call: Call): LessonSession => {
  const { data, person, organisation, body } = call;
  const lesson = findLesson(body._lessonId);
  if (!lesson) throw new Refusal(404, { message: 'No such lesson' });
  if (lesson.disableLiveCreationInApp) throw new Refusal(403, { message: 'Not with this lesson' });

  // Started from a lesson it carries the moment of its creation: a repeated request is the same session.
  const request = `${person._id}/${lesson._id}/${body.creationDate}`;
  // The guid stored below is this same text, which is how a repeated request finds its session.
  const known = getSessions(data).find(({ guid }) => guid === request);
  // Without a creationDate the text would end in "undefined" and be the same for each such request
  // for this lesson. Such a session therefore gets a guid of its own and is never taken for a
  // repeat.
  if (body.creationDate && known) return writeSession(call, known);

  const startDate = data.now();
  // The place of the body matters. It may replace the title and hasLive before it, but not what
  // follows: the identifiers, the owner, the status, the dates and the codes are set here. A list
  // of presenters is taken as it was sent; without one, the creator is the only presenter.
  return saveSession(call, {
    hasLive: true,
    title: lesson.title.in(call.language),
    ...body,
    _id: newId(),
    _lessonId: lesson._id,
    _ownerMemberId: organisation._memberId,
    status: 'online',
    startDate,
    creationDate: startDate,
    isSignedSession: body.isSignedSession === true,
    presenters: Array.isArray(body.presenters) ? body.presenters.map(String) : [person._id],
    presentersSignatures: [],
    registrations: [],
    participants: [],
    registrationConditions: [],
    registrationGroupType: 'unlimited',
    quota: { type: 'none' },
    guid: body.creationDate ? request : newId(),
    codes: [
      { type: 'access', value: createCode() },
      { type: 'qr', value: createCode() },
    ],
    visibilityModes: ['alwaysVisible'],
    statusData: {
      presenterScreen: 'wait',
      clientScreen: 'wait',
      _currentChapterId: null,
      updateTime: startDate,
    },
  });
};

/**
 * Being removed is recorded among the participants, not in the registrations, so it outlasts the
 * registration that is deleted along with it.
 */
const isBarred = ({ participants = [] }: LessonSession, personId: string): boolean =>
  participants.some(({ _userId, status }) => _userId === personId && status === 'denied');

/** Of the dates of which people take only one, those to come in which somebody has a place or asks for one. */
const listInTheWay = (data: Data, session: LessonSession, { _id }: Person): readonly LessonSession[] => {
  const isAlone = ({ registrationGroupType }: LessonSession): boolean =>
    registrationGroupType === 'one-per-lesson';
  // A session without that restriction has nothing in its way, whatever else the person has
  // registered for.
  if (!isAlone(session)) return [];
  // The other session must be for the same lesson, carry the same restriction and not be over; one
  // without an end counts as still to come. A request that was rejected holds no place and does
  // not count.
  return getSessions(data).filter((other) => {
    const registration = getRegistration(other, _id);
    return (
      other._id !== session._id &&
      other._lessonId === session._lessonId &&
      isAlone(other) &&
      (!other.endDate || other.endDate > data.now()) &&
      registration &&
      registration.validations?.status !== 'rejected'
    );
  });
};

/**
 * The checks go from the person to the session: an existing registration, a removal, the places,
 * the period and last the other sessions. Nothing is saved before all refusals are behind, so a
 * failed request costs nobody the place they already have.
 */
const register = (call: Call): LessonSession => {
  const { data, person, query, body } = call;
  const session = getSession(call);
  const known = getRegistration(session, person._id);
  // Who was turned down may ask again.
  if (known && known.validations?.status !== 'rejected') return writeSession(call, session);
  // Comes before the places and the period, so somebody who was removed learns that reason first.
  if (isBarred(session, person._id)) throw new Refusal(403, { message: 'Removed by the presenter' });

  const {
    quota,
    registrations = [],
    registrationsPeriod: period = {},
    registrationConditions = [],
  } = session;
  const now = data.now();
  // Only confirmed people take up a place. With a maximum of 10, nine confirmed and four still
  // waiting, another person can register; with ten confirmed, nobody can.
  const taken = registrations.filter(({ validations }) => validations?.status === 'confirmed').length;
  // A quota that has no max is never full, since no count reaches infinity.
  if (quota?.type?.includes('max') && taken >= (quota.max ?? Number.POSITIVE_INFINITY))
    throw new Refusal(403, { message: 'This session is full' });
  // A missing limit is replaced by now, which is neither too early nor too late, so a session
  // without a period is open. The dates are compared as text.
  if ((period.startDate ?? now) > now || (period.endDate ?? now) < now)
    throw new Refusal(410, { message: 'Nobody can register now' });

  const others = listInTheWay(data, session, person);
  if (others.length) {
    // Compared as text because the query brings "true" as text while the body may bring a boolean.
    // The query goes first.
    if (String(query.forceRegister ?? body.forceRegister) !== 'true')
      throw new Refusal(403, { message: 'One session a lesson' });
    // Passing undefined removes the registration. The person gives up the other sessions before
    // entering this one, so they hold one place for the lesson.
    for (const other of others) saveSession(call, changeRegistration(other, person._id, undefined));
  }
  // One active condition is enough to make the registration a request that awaits a decision;
  // otherwise the place is confirmed at once.
  const mustAgree = registrationConditions.some(({ conditionActivated }) => conditionActivated);
  const status = mustAgree ? 'request' : 'confirmed';
  return saveSession(
    call,
    changeRegistration(session, person._id, {
      email: person.email,
      registrationDate: now,
      isSigned: false,
      validations: { status, managers: [] },
    }),
  );
};

/** Who was removed stays out until a presenter lets them in again. */
const setBarred = (session: LessonSession, personId: string, isOut: boolean): LessonSession => {
  // Taking out the old entry first keeps the person from being listed twice. When they are let in,
  // nothing is put back, so they leave the participants whatever their status was. The result is a
  // copy that the caller still has to save.
  const others = (session.participants ?? []).filter(({ _userId }) => _userId !== personId);
  return {
    ...session,
    participants: isOut ? [...others, { _userId: personId, status: 'denied' }] : others,
  };
};

/** Presenters decide about others. */
const forLearner =
  (change: (call: Call, session: LessonSession, learner: Person) => LessonSession) =>
  (call: Call): LessonSession => {
    const session = getSession(call);
    // Comes before the search for the learner, so a caller who is no presenter gets a 403 whether
    // or not that person exists.
    if (!isPresenter(session, call.person))
      throw new Refusal(403, { message: 'Only presenters can do this' });
    const learner = findPerson(call.data, call.params.userId);
    if (!learner) throw new Refusal(404, { message: 'No such person' });
    // The change only builds the new session; saving it is done here for all of them.
    return saveSession(call, change(call, session, learner));
  };

const signAsPresenter = (call: Call): LessonSession => {
  const { person, body } = call;
  const session = getSession(call);
  if (!isPresenter(session, person)) throw new Refusal(403, { message: 'Only presenters can do this' });
  // An earlier signature of the same presenter is dropped, so signing again replaces it and those
  // of the others remain.
  const others = (session.presentersSignatures ?? []).filter(({ _userId }) => _userId !== person._id);
  const signature = { _userId: person._id, signatureBase64: String(body.signatureBase64 ?? '') };
  return saveSession(call, { ...session, presentersSignatures: [...others, signature] });
};

/**
 * Typing AB2CD3 finds ab2cd3 in the list of codes, whereas the single code must match exactly. The
 * first session that fits wins.
 */
export const findSessionByCode = ({ data }: Call, code: string | undefined): LessonSession | undefined =>
  getSessions(data).find(
    (session) =>
      session.code === code ||
      session.codes?.some(({ value }) => value.toLowerCase() === code?.toLowerCase()),
  );

/**
 * The three routes for presenters differ only in the change they pass to forLearner. Registering
 * lifts a removal and confirms at once, so the limits in register do not hold a presenter back.
 * Unregistering removes the registration and bars the person from coming back alone. Signing only
 * sets isSigned.
 */
export const sessionCalls = [
  route('GET', '{seg}/lesson-sessions/all', (call) => list(call)),
  route('GET', '{seg}/lesson-sessions', (call) => list(call, isLive)),
  route('GET', '{seg}/lesson-sessions/{lessonId}', (call) =>
    list(call, ({ _lessonId }) => _lessonId === call.params.lessonId),
  ),
  route('GET', '{seg}/lesson-sessions/code/{code}', (call) => {
    const session = findSessionByCode(call, call.params.code);
    if (!session) throw new Refusal(404, { message: 'No session has this code' });
    return writeSession(call, session);
  }),
  route('GET', '{seg}/lesson-sessions/{id}/possible-users', (call) => {
    // Offers the colleagues without any registration. Somebody who was turned down still has one
    // and is therefore not offered.
    const session = getSession(call);
    return getColleagues(call.data, call.person)
      .filter(({ _id }) => !getRegistration(session, _id))
      .map((person) => ({ _userId: person._id, alias: showPerson(call.data, person).alias }));
  }),
  route('POST', 'user/lesson-sessions', create),
  route('POST', 'user/lesson-sessions/{id}/register', register),
  route('POST', 'user/lesson-sessions/{id}/unregister', (call) =>
    saveSession(call, changeRegistration(getSession(call), call.person._id, undefined)),
  ),
  route('POST', 'user/lesson-sessions/{id}/sign', signAsPresenter),
  route(
    'PUT',
    '{seg}/lesson-sessions/{id}/user/{userId}/register',
    forLearner(({ data }, session, { _id, email }) =>
      changeRegistration(setBarred(session, _id, false), _id, {
        email,
        registrationDate: data.now(),
        validations: { status: 'confirmed', managers: [] },
      }),
    ),
  ),
  route(
    'PUT',
    '{seg}/lesson-sessions/{id}/user/{userId}/unregister',
    forLearner((_, session, { _id }) => changeRegistration(setBarred(session, _id, true), _id, undefined)),
  ),
  route(
    'PUT',
    '{seg}/lesson-sessions/{id}/user/{userId}/sign',
    forLearner((_, session, { _id }) => changeRegistration(session, _id, { isSigned: true })),
  ),
];
