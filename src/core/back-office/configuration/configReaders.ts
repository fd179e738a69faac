import type { BackOfficeState } from '../backOfficeState';
import type { ConfigData } from './configRecords';

// Most questions about an organisation's configuration are a place in it and an answer for when nothing is there.

const NO_CONFIG: ConfigData = {};

export const getMemberConfigData = (state: BackOfficeState): ConfigData | undefined =>
  state.memberConfig.data;
export const getMemberConfig = (state: BackOfficeState): ConfigData => state.memberConfig?.data || NO_CONFIG;

type Read<Value> = (config: ConfigData) => Value;

/** As it is stored, absent included. */
export const read =
  <Value>(place: Read<Value>) =>
  (state: BackOfficeState): Value =>
    place(getMemberConfig(state));

/** Whatever counts as no gives way to the default: false, 0 and an empty text too. */
export const readOr =
  <Value, Default>(place: Read<Value>, usual: Default) =>
  (state: BackOfficeState): NonNullable<Value> | Default =>
    place(getMemberConfig(state)) || usual;

/** Only what is absent gives way to the default. */
export const readWhenMissing =
  <Value, Default>(place: Read<Value>, usual: Default) =>
  (state: BackOfficeState): NonNullable<Value> | Default =>
    place(getMemberConfig(state)) ?? usual;

export const isSet =
  (place: Read<unknown>) =>
  (state: BackOfficeState): boolean =>
    Boolean(place(getMemberConfig(state)));

// One object each: who compares answers by identity sees that nothing has changed.
export const EMPTY_RECORD = Object.freeze({});
export const EMPTY_LIST: readonly never[] = Object.freeze([]);
