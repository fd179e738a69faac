/*
 * Prepares the data of sessions before they are saved: one function completes a new session, the
 * other makes a draft out of an existing one. Both work on copies and return them, and both leave
 * out an empty list of groups. The guid ties them together, as it is also the value of the
 * session's QR code.
 */
import type { Id } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';

/** Without the letters and digits that look alike when they are read from a wall. */
const CODE_CHARACTERS = 'abcdefghjklmnpqrstuvwxyz123456789';
/**
 * Six places with 33 characters each allow about 1.3 billion codes.
 */
const CODE_LENGTH = 6;

export const generateRandomAccessCode = (): string =>
  Array.from(
    { length: CODE_LENGTH },
    () => CODE_CHARACTERS[Math.floor(Math.random() * CODE_CHARACTERS.length)],
  ).join('');

type SessionDraft = Partial<LessonSession>;

/**
 * Missing and `[]` come out alike, without the property; `['a']` is kept.
 */
const withoutEmptyGroups = ({ _restrictedGroupIds, ...session }: SessionDraft): SessionDraft =>
  _restrictedGroupIds?.length ? { ...session, _restrictedGroupIds } : session;

/** Completes a session that is about to be created. */
export const createInitialSession = ({
  session: { registrations: _, registrationsPeriod, ...session },
  lessonId,
  hasLive = false,
}: {
  readonly session: SessionDraft;
  readonly lessonId?: Id;
  /**
   * Does more than the field of the same name in the session: both make the session live and give
   * it codes, but this one also replaces its `liveOptions`.
   */
  readonly hasLive?: boolean;
}): SessionDraft => {
  const guid = session.guid ?? generateRandomAccessCode();
  const isLive = hasLive || session.hasLive === true;
  const codes = session.codes ?? [];
  // Later entries win, so `hasLive`, `quota` and `guid` stand after the spread session. A period
  // without a start or an end is dropped.
  return withoutEmptyGroups({
    ...session,
    ...(lessonId && { _lessonId: lessonId }),
    ...(hasLive && { liveOptions: { playAllContents: true } }),
    ...((registrationsPeriod?.startDate || registrationsPeriod?.endDate) && { registrationsPeriod }),
    ...(isLive &&
      !codes.some(({ value }) => value === guid) && {
        codes: [...codes, { value: guid, type: 'qr' }, { value: guid, type: 'access' }],
      }),
    hasLive: isLive,
    quota: session.quota ?? { type: 'none' },
    guid,
  });
};

/** The same session once more, as a draft: what happened in the first one stays there. */
export const cloneSession = ({
  _id,
  presentersSignatures,
  registrations,
  statusData,
  drawQuestions,
  resultData,
  ...session
}: LessonSession): SessionDraft => {
  const guid = generateRandomAccessCode();
  const isFoundByCode = session.hasLive && session.visibilityModes?.includes('code');
  // QR codes take the new guid, any other code draws a value of its own. A session without a list
  // gets a QR code if it is live and visible by code.
  const codes =
    session.codes?.map((code) => ({
      ...code,
      value: code.type === 'qr' ? guid : generateRandomAccessCode(),
    })) ?? (isFoundByCode ? [{ value: guid, type: 'qr' as const }] : undefined);
  return withoutEmptyGroups({
    ...session,
    guid,
    status: 'draft',
    hasLive: session.hasLive === true,
    ...(codes && { codes }),
  });
};
