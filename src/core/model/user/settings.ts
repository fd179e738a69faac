import { mergeDeep } from '@/helpers/mergeDeep';
import type { UserRecord } from '../records/people';

type User = Partial<UserRecord>;
type Values = Readonly<Record<string, unknown>>;

export interface SettingChange {
  readonly was: unknown;
  readonly is: unknown;
}

/** What people change about themselves, each for itself: its place in their record. */
const SETTINGS: Readonly<Record<string, readonly string[]>> = {
  alias: ['alias'],
  highContrast: ['highContrastMode'],
  describedFilms: ['accessibilitySettings', 'videoAudioDescriptionMode'],
  emails: ['notificationsSettings', 'emails', 'disabled'],
  notifications: ['notificationsSettings', 'notifications', 'disabled'],
  tracking: ['gdprTerms', 'doesUserConsentTracking'],
  picture: ['fields', 'thumbnail_url'],
};

const read = (record: unknown, [name, ...rest]: readonly string[]): unknown =>
  name === undefined ? record : read((record as Values | undefined)?.[name], rest);

const nest = (value: unknown, [name, ...rest]: readonly string[]): unknown =>
  name === undefined ? value : { [name]: nest(value, rest) };

export const readSettings = (user: User): Values =>
  Object.fromEntries(Object.entries(SETTINGS).map(([name, path]) => [name, read(user, path)]));

/** A part of the record that holds these settings alone. */
export const toUserPart = (settings: Values): User =>
  Object.entries(settings).reduce<User>(
    (part, [name, value]) => mergeDeep(part, nest(value, SETTINGS[name] ?? [name]) as User),
    {},
  );

/** The settings that a part of the record names, each with what it changes. */
export const findSettingChanges = (user: User, part: User): Readonly<Record<string, SettingChange>> => {
  const before = readSettings(user);
  return Object.fromEntries(
    Object.entries(readSettings(part))
      .filter(([, value]) => value !== undefined)
      .map(([name, is]) => [name, { was: before[name], is }]),
  );
};
