/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import { changePicture } from './changePicture';

/**
 * The path is a data address because the browser upload decodes its base64 part into bytes.
 */
const picture = {
  path: `data:image/jpeg;base64,${btoa('picture')}`,
  width: 8,
  height: 8,
  mime: 'image/jpeg',
  size: 0,
};
const place = { signedRequest: 'https://store/put?signature', url: 'https://store/picture.jpg' };

/** Sends a picture to a service that refuses one address, and lists what was called. */
const change = async (image: Parameters<typeof changePicture>[0], refused?: string) => {
  const calls: string[] = [];
  // Each call is noted before it is answered, so a refused one stands in the list too. The same
  // body serves for every address.
  global.fetch = jest.fn(async (address, options) => {
    calls.push(`${options?.method} ${address}`);
    return new Response(JSON.stringify(place), { status: address === refused ? 503 : 200 });
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const state = makeState();
  const store = configureStore()(() => state);
  // Success and failure both become a word, so that the outcome and the order of the calls can be
  // compared as one list.
  const outcome = await lastValueFrom(store.dispatch(changePicture(image))).then(
    () => 'changed',
    () => 'failed',
  );
  return [outcome, ...calls];
};

const ASK = 'GET https://service/user/profile/picture/signed-upload-url';
const UPLOAD = `PUT ${place.signedRequest}`;
const SAVE = 'PUT https://service/user/profile';

// In the second case the upload gets a 503, uploadPicture throws, and the list ends there without
// SAVE. In the third the image has a url, so neither ASK nor UPLOAD may appear.
it.each([
  ['is uploaded before the profile names it', picture, undefined, ['changed', ASK, UPLOAD, SAVE]],
  ['that the store refuses is never named', picture, place.signedRequest, ['failed', ASK, UPLOAD]],
  [
    'that lies on a server needs no upload',
    { ...picture, url: 'https://other' },
    undefined,
    ['changed', SAVE],
  ],
])('a picture %s', async (_case, image, refused, expected) => {
  expect(await change(image, refused)).toEqual(expected);
});
