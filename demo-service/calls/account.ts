/*
 * Answers the calls with which signed-in people read and change their own account. Profile changes
 * go through changeProfile into the stored profiles; visits, groups, extra fields and disabling go
 * through the account functions, and merges have their own. The person comes from the call, not
 * from the body, so a body cannot name somebody else as the owner.
 */
import type { UserRecord } from '../../src/core/model/records/people';
import { changeAccount, countVisit, disable, getGivenFields, joinGroup, secureByMail } from '../accounts';
import { newId } from '../content/ids';
import type { Fields } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { completeMerge, findMerge, markMergesSeen, startMerge } from '../merges';
import { getPointsOf, getUserRecord } from '../people';

/**
 * Merges one level deep and returns the record as it is after the change. Nested values are
 * replaced whole, so callers join them with the old ones first.
 */
const changeProfile = ({ data, person }: Call, changes: Fields): UserRecord => {
  const known = data.records.profiles[person._id] ?? {};
  data.records.profiles[person._id] = { ...known, ...changes };
  data.changed();
  return getUserRecord(data, person);
};

/** What a profile may change about itself. */
const EDITABLE = ['alias', 'notificationsSettings', 'gdprTerms', 'highContrastMode', 'accessibilitySettings'];

const saveProfile = (call: Call): UserRecord => {
  const { data, body, person } = call;
  // Other keys are dropped without a refusal, so a client may send the whole record back.
  const changes = Object.fromEntries(Object.entries(body).filter(([key]) => EDITABLE.includes(key)));
  // Fields that were not sent keep their values. Spreading undefined adds nothing, so either side
  // may be absent.
  const fields = { ...(data.records.profiles[person._id]?.fields as Fields), ...(body.fields as Fields) };
  return changeProfile(call, { ...changes, fields });
};

const acceptTerms = (call: Call): Fields => {
  const { data, person, organisation, query, body } = call;
  const accepted = {
    version: Number(query.cguVersion ?? body.cguVersion),
    _ownerMemberId: organisation._memberId,
  };
  // A missing version gives NaN, which stops here just as 0 does.
  if (!accepted.version) throw new Refusal(400, { message: 'Which version?' });
  const known = getUserRecord(data, person).acceptedTosVersions ?? [];
  // One entry for each organisation: a new acceptance replaces the earlier one there and leaves
  // the others alone.
  changeProfile(call, {
    acceptedTosVersions: [
      ...known.filter(({ _ownerMemberId }) => _ownerMemberId !== accepted._ownerMemberId),
      accepted,
    ],
  });
  return {};
};

const CHECKS_UNTIL_MERGED = 2;

/** As if the person had answered the e-mail between the first look and the second. */
const checkMerge = ({ data, person, params }: Call): Fields => {
  const tokenId = params.tokenId ?? '';
  // A merge that is unknown or no longer pending gives 404, so asking again after the success
  // below does not complete it twice.
  if (findMerge(data, person, tokenId)?.status !== 'pending')
    throw new Refusal(404, { message: 'This link is gone' });
  const known = data.find('merge-check', tokenId);
  // The first look stores 1 and answers "pending"; the second stores 2, which is no longer below
  // the limit, and completes the merge.
  const { checks } = data.keep('merge-check', tokenId, { checks: Number(known?.checks ?? 0) + 1 });
  if (Number(checks) < CHECKS_UNTIL_MERGED) return { status: 'pending' };
  completeMerge(data, tokenId);
  return { status: 'success' };
};

const giveFields = ({ data, person, body }: Call): Fields => {
  const { onboardingSelectedGroupId: groupId } = body;
  if (groupId) joinGroup(data, person, String(groupId));
  // The whole body is kept, the group's id included, over the fields given earlier.
  changeAccount(data, person, { fields: { ...getGivenFields(data, person), ...body } });
  return {};
};

/** A device that never heard the answer sends its activity without the identifier: one begins at one moment only. */
const saveActivity = ({ data, person, body }: Call): Fields => {
  const { type, startDate } = body;
  const same = data
    .getKept('activity')
    .find((known) => known._userId === person._id && known.type === type && known.startDate === startDate);
  // The device's own identifier comes first, then that of an activity with the same type and
  // start, and only then a new one. A repeated message thus updates its record instead of adding a
  // second.
  const key = String(body._id ?? same?._id ?? newId());
  const known = data.find('activity', key);
  // An identifier that belongs to another person's activity is refused before anything is written.
  if (known && known._userId !== person._id) throw new Refusal(403);
  // The identifier and the owner come after the body, so they override what it says.
  return { _id: data.keep('activity', key, { ...body, _id: key, _userId: person._id })._id };
};

export const accountCalls = [
  route('POST', 'cgus/accept', acceptTerms),
  route('GET', 'token/{tokenId}/custom-status', checkMerge),
  route('POST', 'user/profile/init-merge-account', ({ data, person }) => {
    startMerge(data, person);
    return {};
  }),
  route('POST', 'user/profile/send-merge-account-email', () => ({})),
  route('PUT', 'user/profile/merge-account-seen', ({ data, person }) => {
    markMergesSeen(data, person);
    return {};
  }),
  route('POST', 'user/profile/secureAccountMail', ({ data, person }) => {
    secureByMail(data, person);
    return {};
  }),
  route('GET', '{mem}/users/me', ({ data, person }) => {
    // Counted first, so the record is built with this visit already in the account.
    countVisit(data, person);
    return getUserRecord(data, person);
  }),
  route('PUT', 'user/profile', saveProfile),
  route('PUT', '{seg}/profile/locale', (call) => {
    const { preferedLocale, interfaceLocale } = call.body;
    // A missing interfaceLocale is left out altogether: as undefined it would overwrite the known
    // one.
    changeProfile(call, {
      locale: preferedLocale,
      ...(interfaceLocale !== undefined && { interfaceLocale }),
    });
    return {};
  }),
  route('GET', 'user/profile/picture/signed-upload-url', ({ media, query }) => media.offer(query.mimeType)),
  route('POST', 'users/last-avatar', (call) => {
    const { data, person, organisation, body } = call;
    // Points that the client does not send are taken from the current score.
    const lastPoints = Number(body.points ?? getPointsOf(data, person));
    const others = (getUserRecord(data, person).avatars ?? []).filter(
      ({ _ownerMemberId }) => _ownerMemberId !== organisation._memberId,
    );
    // Replaces this organisation's entry and keeps those of the others.
    changeProfile(call, { avatars: [...others, { _ownerMemberId: organisation._memberId, lastPoints }] });
    return {};
  }),
  route('PUT', '{segs}/me/disable', ({ data, person }) => {
    // Ends the session that made this call too, so the next one needs a new sign-in.
    disable(data, person);
    return {};
  }),
  route('PUT', 'user/user-ext-data', giveFields),
  route('POST', '{segs}/me/pnkeys', ({ data, person, body }) => {
    // Stored by key, not by person: when someone else signs in on a device and sends the same key,
    // it becomes theirs.
    data.keep('push-key', String(body.key), { ...body, _userId: person._id });
    return {};
  }),
  route('POST', '{seg}/me/user-activity', saveActivity),
];
