import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Linking } from 'react-native';
import type { Permission, PermissionStatus } from './types';

interface Answer {
  readonly granted: boolean;
  readonly canAskAgain: boolean;
}

interface Question {
  readonly check: () => Promise<Answer>;
  readonly request: () => Promise<Answer>;
}

const QUESTIONS: Readonly<Record<Permission, Question>> = {
  camera: { check: () => getCameraPermissionsAsync(), request: () => requestCameraPermissionsAsync() },
  microphone: { check: getRecordingPermissionsAsync, request: requestRecordingPermissionsAsync },
  mediaLibrary: {
    check: () => getMediaLibraryPermissionsAsync(),
    request: () => requestMediaLibraryPermissionsAsync(),
  },
};

const read = ({ granted, canAskAgain }: Answer): PermissionStatus => {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

export const checkPermission = async (permission: Permission): Promise<PermissionStatus> =>
  read(await QUESTIONS[permission].check());

/** Shows the system's question, where it may still be asked. */
export const requestPermission = async (permission: Permission): Promise<PermissionStatus> =>
  read(await QUESTIONS[permission].request());

/** Where the user can change their mind. */
export const openAppSettings: (() => Promise<void>) | undefined = () => Linking.openSettings();
