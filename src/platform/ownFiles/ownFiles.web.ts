/*
 * Keeps the user's own files as blobs in the `values` store of the browser's database, each under
 * an address made from a new id and its type. Callers hold only that address: reading, uploading
 * and removing go by it. To show a file, `useFileAddress` lends it an object URL for as long as
 * the component needs it.
 */
import { useEffect, useState } from 'react';
import { inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import { createClientId } from '@/platform/identifiers/identifiers';
import { putFile } from './putFile.web';
import { isOwnFile, nameOwnFile, type Upload } from './types';

const toBlob = (dataAddress: string, type: string): Blob => {
  // `atob` gives one character for each byte, so the character codes are the bytes. Without a
  // comma `indexOf` gives -1, and the text is decoded from place 0.
  const text = atob(dataAddress.slice(dataAddress.indexOf(',') + 1));
  return new Blob([Uint8Array.from(text, (character) => character.charCodeAt(0))], { type });
};

/** Takes a drawn picture or a chosen file over for good, and gives it its address. */
export const keepOwnFile = async (source: string | Blob, mimeType: string): Promise<string> => {
  const address = nameOwnFile(createClientId(), mimeType);
  const file = typeof source === 'string' ? toBlob(source, mimeType) : source;
  await inTransaction('values', 'readwrite', (store) => {
    store.put(file, address);
    return () => undefined;
  });
  return address;
};

export const readOwnFile = (address: string): Promise<Blob | undefined> =>
  inTransaction('values', 'readonly', (store) => {
    const request = store.get(address);
    // Read in a function for later, since `request.result` throws while the request is pending.
    return () => request.result as Blob | undefined;
  });

export const hasOwnFile = async (address: string): Promise<boolean> => Boolean(await readOwnFile(address));

export const uploadOwnFile = async (address: string, upload: Upload): Promise<void> => {
  const file = await readOwnFile(address);
  if (!file) throw new Error('The file is gone');
  await putFile(file, upload);
};

export const removeOwnFile = (address: string): Promise<void> =>
  inTransaction('values', 'readwrite', (store) => {
    store.delete(address);
    return () => undefined;
  });

/** Removes what the user made, but for the files that are still named by something. */
export const removeOtherOwnFiles = (kept: readonly string[]): Promise<void> =>
  inTransaction('values', 'readwrite', (store) => {
    const request = store.getAllKeys();
    // The deletions are asked for inside this handler, while the transaction is still active;
    // later it could have committed already.
    request.onsuccess = () => {
      // Other keys in the same store are passed over: only own files that `kept` doesn't name go.
      for (const key of request.result.map(String))
        if (isOwnFile(key) && !kept.includes(key)) store.delete(key);
    };
    return () => undefined;
  });

/** Where a file of the user's own can be shown from; any other address is its own answer. */
export const useFileAddress = (address: string): string | undefined => {
  const [shown, setShown] = useState<string>();
  const isOwn = isOwnFile(address);
  useEffect(() => {
    if (!isOwn) return undefined;
    let objectAddress: string | undefined;
    // The read may end after the address has changed or the component has gone; then no object URL
    // is made that nobody would revoke.
    let isWanted = true;
    readOwnFile(address).then(
      (file) => {
        if (!file || !isWanted) return;
        objectAddress = URL.createObjectURL(file);
        setShown(objectAddress);
      },
      () => {},
    );
    return () => {
      isWanted = false;
      setShown(undefined);
      // An object URL keeps its blob alive until it is revoked.
      if (objectAddress) URL.revokeObjectURL(objectAddress);
    };
  }, [address, isOwn]);
  // Undefined while an own file is being read, and also when it is missing or can't be read.
  return isOwn ? shown : address;
};
