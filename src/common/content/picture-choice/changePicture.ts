/*
 * Sets or clears the picture address in the user's profile. A new picture first needs an address:
 * its own, if it lies on a server, or else one gained by asking for a signed upload, sending the
 * bytes there and swapping the host. The profile update is dispatched once that address is
 * emitted, so an error on the way skips it.
 */
import { map, type Observable, of, switchMap } from 'rxjs';
import { updateUserProfile } from '@/core/learner-api/profile/userSettings';
import { plainRequestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import type { ChosenImage } from './pictureTypes';
import { uploadPicture } from './uploadPicture';

/**
 * signedRequest takes the upload, while url is where the picture can be read afterwards.
 */
interface SignedUpload {
  readonly signedRequest: string;
  readonly url: string;
}

/**
 * Hosts are swapped only when both are set; otherwise the address stays as the service gave it.
 */
const STORAGE_HOST = process.env.EXPO_PUBLIC_PICTURE_STORAGE_HOST;
const CDN_HOST = process.env.EXPO_PUBLIC_PICTURE_CDN_HOST;

/** Pictures are read where they are served fastest, not where they are kept. */
const toServedAddress = (url: string): string =>
  STORAGE_HOST && CDN_HOST ? url.replace(STORAGE_HOST, () => CDN_HOST) : url;

const getUploadPicUrl = () =>
  plainRequestAction(get<SignedUpload>(() => ['user', 'profile', 'picture', 'signed-upload-url']));

export const removePicture = (): Thunk<Observable<unknown>> =>
  updateUserProfile({ fields: { thumbnail_url: null } });

/** Each step waits for the one before: a picture that did not arrive is never shown. */
export const changePicture =
  (image: ChosenImage): Thunk<Observable<unknown>> =>
  (dispatch) => {
    const address = image.url
      ? of(image.url)
      : dispatch(getUploadPicUrl()).pipe(
          switchMap(({ body }) => uploadPicture(body.signedRequest, image).then(() => body.url)),
          map(toServedAddress),
        );
    return address.pipe(switchMap((url) => dispatch(updateUserProfile({ fields: { thumbnail_url: url } }))));
  };
