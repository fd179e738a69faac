const toHex = (bytes: Uint8Array): string =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

/** 24 hexadecimal digits that begin with the time, so that the text order is the order of creation. */
export const formatObjectId = (now: number, random: Uint8Array): string =>
  Math.floor(now / 1000)
    .toString(16)
    .padStart(8, '0') + toHex(random.subarray(0, 8));

export const formatSecret = toHex;
