/*
 * Sends one file with a single PUT request to a signed address, reports the percentage on the way,
 * and settles its promise by the answer.
 */
import { getUploadHeaders, type Upload } from './types';

/** Only this older kind of request tells how much of a file has gone. */
export const putFile = (file: Blob, { signedRequest, onProgress }: Upload): Promise<void> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('PUT', signedRequest);
    for (const [name, value] of Object.entries(getUploadHeaders(file.type)))
      request.setRequestHeader(name, value);
    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      if (lengthComputable) onProgress?.((100 * loaded) / total);
    };
    // `onload` also fires for answers such as 403 or 500, so the status decides here; `onerror`
    // hears only of requests without an answer.
    request.onload = () =>
      request.status < 300 ? resolve() : reject(new Error(`The file store answered ${request.status}`));
    request.onerror = () => reject(new Error('The file could not be sent'));
    request.send(file);
  });
