/*
 * Answers the calls that belong to no larger subject: notifications, the search for any content by
 * a code or an identifier, a translation that merely marks the text with its language, and two
 * simple pages. The notification handlers start from listNotifications, so people see and mark
 * only their own. The finders try one kind of content after another and return its type with its
 * data, or undefined, which orRefuse turns into a refusal.
 */
import type { Fields } from '../data';
import { Refusal } from '../http/refusal';
import { page } from '../http/reply';
import { type Call, publicRoute, route } from '../http/router';
import { getAllLessons, getTracks } from '../lessons';
import { findSession, writeSession } from '../sessions';
import { findSessionByCode } from './sessions';

// Notifications

const listNotifications = ({ data, person }: Call) =>
  data
    .getKept('notification')
    .filter(({ _userId }) => _userId === person._id)
    .sort((one, other) => String(other.creationDate).localeCompare(String(one.creationDate)));

/**
 * Only what is still unseen is written, so notifications read earlier keep their lastUpdate. The
 * list is a filtered copy, which the writes inside the loop do not disturb.
 */
const readNotifications = (call: Call): object => {
  const { data } = call;
  for (const { _id } of listNotifications(call).filter(({ seen }) => !seen))
    data.keep('notification', _id, { seen: true, lastUpdate: data.now() });
  return {};
};

/**
 * An identifier that is unknown or belongs to somebody else changes nothing and gets the same
 * empty answer.
 */
const readNotification = (call: Call): object => {
  const { data, params } = call;
  const item = listNotifications(call).find(({ _id }) => _id === params.id);
  if (item) data.keep('notification', item._id, { seen: true, lastUpdate: data.now() });
  return {};
};

// Anything by its code or its identifier

type Found = { readonly type: string; readonly data: unknown } | undefined;

/**
 * Only tips of the type product-sheet count here; other tips are not found by code or identifier.
 */
const findSheet = ({ data }: Call, isWanted: (tip: Fields) => boolean): Found => {
  const sheet = data.getKept('tip').find((tip) => tip.tipsType === 'product-sheet' && isWanted(tip));
  return sheet && { type: 'productSheet', data: sheet };
};

/**
 * The order decides who wins when a code is used twice: lesson, then session, then product sheet.
 * Barcodes and references must match exactly, while findSessionByCode ignores case in a session's
 * list of codes.
 */
const findByCode = (call: Call): Found => {
  const { code } = call.params;
  const lesson = getAllLessons(call).find(({ barcodes = [] }) =>
    barcodes.some(({ value }) => value === code),
  );
  if (lesson) return { type: 'lesson', data: lesson };
  const session = findSessionByCode(call, code);
  if (session) return { type: 'lessonSession', data: writeSession(call, session) };
  return findSheet(call, ({ references = [] }) =>
    (references as readonly { readonly value: string }[]).some(({ value }) => value === code),
  );
};

/**
 * Tracks come in here as well, limited to those of the caller's organisation. A session goes
 * through writeSession, as it does when found by its code.
 */
const findById = (call: Call): Found => {
  const { id } = call.params;
  const lesson = getAllLessons(call).find(({ _id }) => _id === id);
  if (lesson) return { type: 'lesson', data: lesson };
  const track = getTracks(call.organisation._memberId).find(({ _id }) => _id === id);
  if (track) return { type: 'track', data: track };
  const session = findSession(call.data, id);
  if (session) return { type: 'lessonSession', data: writeSession(call, session) };
  return findSheet(call, ({ _id }) => _id === id);
};

/**
 * Keeps finding apart from refusing: a finder may return undefined, but the handler made from it
 * either answers or throws.
 */
const orRefuse =
  (find: (call: Call) => Found) =>
  (call: Call): object => {
    const found = find(call);
    if (!found) throw new Refusal(404, { message: 'Nothing has this code' });
    return found;
  };

// Pages

const showDocument = ({ query }: Call) => {
  const url = query.docUrl ?? '';
  if (!/^https?:\/\//.test(url)) throw new Refusal(400, { message: 'Which document?' });
  return page('Document', (clean) => `<embed src="${clean(url)}">`);
};

export const otherCalls = [
  route('GET', '{seg}/notification-history', listNotifications),
  route('POST', '{seg}/notification-history/read', readNotifications),
  route('POST', '{seg}/notification-history/{id}/read', readNotification),
  route('GET', '{seg}/content/bycode/{code}', orRefuse(findByCode)),
  route('GET', '{seg}/content/byid/{id}', orRefuse(findById)),
  route('POST', 'member/utils/translate', ({ body }) => ({
    translations: [{ text: `[${body.target_lang}] ${body.text}` }],
  })),
  route('GET', 'user/docs-reader', showDocument),
  publicRoute('GET', 'public/{ownerMemberId}/store/{platform}', ({ params }) =>
    page(
      'The app store would open here',
      (clean) => `<p>With the app for ${clean(params.platform ?? '')}.</p>`,
    ),
  ),
];
