/*
 * Decodes a data address into bytes and sends them with a PUT request.
 */
import type { ChosenImage } from './pictureTypes';

/**
 * The base64 text starts after the comma, and atob gives one character for each byte.
 */
const toBytes = (dataAddress: string): Uint8Array<ArrayBuffer> =>
  Uint8Array.from(atob(dataAddress.slice(dataAddress.indexOf(',') + 1)), (character) =>
    character.charCodeAt(0),
  );

/** Sends a picture to the place that the service keeps for it. */
export const uploadPicture = async (signedRequest: string, { path, mime }: ChosenImage): Promise<void> => {
  const answer = await fetch(signedRequest, {
    method: 'PUT',
    headers: { 'Content-Type': mime, 'x-amz-acl': 'public-read' },
    body: new Blob([toBytes(path)], { type: mime }),
  });
  // fetch also resolves for refusals, so they must be thrown for the caller to stop.
  if (!answer.ok) throw new Error(`The picture store answered ${answer.status}`);
};
