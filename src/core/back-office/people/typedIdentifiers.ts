/*
 * Converts between the text of an input field and lists of emails or logins. Logins can carry a
 * prefix or suffix derived from the organisation's configuration: getGroupRawLogins takes it off
 * for display, and formatLoginsRaw puts it back. Both need the same affix for the round trip to
 * give the same logins.
 */
import { CLIENT_LOGIN_DOMAIN } from '@/core/model/user/names';
import type { ManagedGroup } from '../backOfficeState';
import type { ConfigData } from '../configuration/configRecords';

// Addresses and logins as somebody types or pastes them to fill a group.

const LINE_BREAK = '\r\n';

export const formatListToText = (list: readonly string[] | null | undefined): string =>
  (list ?? []).join(LINE_BREAK);

/**
 * Lower case comes first, then spaces, line breaks and semicolons separate: `One; TWO` gives `one`
 * and `two`. Repeated entries stay.
 */
export const formatEmailsRaw = (text: string): readonly string[] =>
  text
    .toLowerCase()
    .split(/[\s;]+/)
    .filter(Boolean);

/** What an organisation's logins all begin or end with. */
interface LoginAffix {
  readonly isPrefix: boolean;
  /**
   * Empty when logins carry nothing; the functions below then leave them unchanged.
   */
  readonly value: string;
}

export const getLoginPrefixOrSuffix = ({ customLogin, _memberId }: ConfigData): LoginAffix => {
  const { loginFormat, type, uniqueName } = customLogin ?? {};
  if (loginFormat === 'client')
    return { isPrefix: false, value: `@${[uniqueName, CLIENT_LOGIN_DOMAIN].filter(Boolean).join('.')}` };
  // For `saml`, a uniqueName of `acme` and a _memberId of `42` give `saml-acme42-`.
  return { isPrefix: true, value: type === 'saml' ? `saml-${uniqueName ?? ''}${_memberId ?? ''}-` : '' };
};

const carries = (login: string, { isPrefix, value }: LoginAffix): boolean =>
  isPrefix ? login.startsWith(value) : login.endsWith(value);

export const getRawLogin = (login: string, affix?: LoginAffix | null): string => {
  // The test for an empty value matters: any login ends with an empty suffix, and slice(0, -0)
  // would return nothing.
  if (!affix?.value || !carries(login, affix)) return login;
  return affix.isPrefix ? login.slice(affix.value.length) : login.slice(0, -affix.value.length);
};

/** Logins of learning platforms stay as they are. */
const isOutsideLogin = (login: string): boolean => /^(lms:|wbtv2-)/.test(login);

export const formatLoginsRaw = (text: string, affix?: LoginAffix | null): readonly string[] =>
  text
    .toLowerCase()
    .split(/\s/)
    .filter(Boolean)
    .map((login) => {
      // A login that already carries the affix is left alone, so formatting twice doesn't add it
      // twice.
      if (!affix?.value || isOutsideLogin(login) || carries(login, affix)) return login;
      return affix.isPrefix ? affix.value + login : login + affix.value;
    });

export const getGroupRawEmails = ({ emails }: ManagedGroup): string => formatListToText(emails);
export const getGroupRawLogins = ({ logins }: ManagedGroup, affix?: LoginAffix | null): string =>
  formatListToText(logins?.map((login) => getRawLogin(login, affix)));
