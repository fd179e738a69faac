import { formatObjectId, formatSecret } from './objectId';

const randomBytes = (count: number): Uint8Array => crypto.getRandomValues(new Uint8Array(count));

/** Identifier of a record made on the device, unique without asking anybody. */
export const createClientId = (): string =>
  // Pages served without encryption (a test on the local network) lack `randomUUID`.
  typeof crypto.randomUUID === 'function' ? crypto.randomUUID() : formatSecret(randomBytes(16));

/** An identifier in the service's own form, for the records whose `_id` the device makes. */
export const createObjectId = (): string => formatObjectId(Date.now(), randomBytes(8));

/** 256 random bits in hexadecimal digits. */
export const createSecret = (): string => formatSecret(randomBytes(32));
