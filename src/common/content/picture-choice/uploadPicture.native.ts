import { File } from 'expo-file-system';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { ChosenImage } from './pictureTypes';

/** Sends a picture to the place that the service keeps for it. */
export const uploadPicture = async (signedRequest: string, { path }: ChosenImage): Promise<void> => {
  try {
    const { status } = await new File(path).upload(signedRequest, {
      httpMethod: 'PUT',
      // The signature of the address was made for this name of the type.
      headers: { 'Content-Type': 'image/jpg', 'x-amz-acl': 'public-read' },
    });
    if (status >= 300) throw new Error(`The picture store answered ${status}`);
  } catch (error) {
    captureException(error);
    throw error;
  }
};
