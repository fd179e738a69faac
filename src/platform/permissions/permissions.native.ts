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

/** The app holds nothing that could follow anybody through other apps: that can't be asked for. */
const QUESTIONS: Readonly<Partial<Record<Permission, Question>>> = {
  camera: { check: () => getCameraPermissionsAsync(), request: () => requestCameraPermissionsAsync() },
  microphone: { check: getRecordingPermissionsAsync, request: requestRecordingPermissionsAsync },
  mediaLibrary: {
    check: () => getMediaLibraryPermissionsAsync(),
    request: () => requestMediaLibraryPermissionsAsync(),
  },
};

const read = (answer: Answer | undefined): PermissionStatus => {
  if (!answer) return 'unavailable';
  if (answer.granted) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
};

export const checkPermission = async (permission: Permission): Promise<PermissionStatus> =>
  read(await QUESTIONS[permission]?.check());

/** Shows the system's question, where it may still be asked. */
export const requestPermission = async (permission: Permission): Promise<PermissionStatus> =>
  read(await QUESTIONS[permission]?.request());

/** Where the user can change their mind. */
export const openAppSettings: (() => Promise<void>) | undefined = () => Linking.openSettings();
