import { getRandomValues, randomUUID } from 'expo-crypto';
import { formatObjectId, formatSecret } from './objectId';

/** Identifier of a record made on the device, unique without asking anybody. */
export const createClientId = (): string => randomUUID();

/** An identifier in the service's own form, for the records whose `_id` the device makes. */
export const createObjectId = (): string => formatObjectId(Date.now(), getRandomValues(new Uint8Array(8)));

/** 256 random bits in hexadecimal digits. */
export const createSecret = (): string => formatSecret(getRandomValues(new Uint8Array(32)));
