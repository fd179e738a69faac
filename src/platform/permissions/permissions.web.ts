import type { Permission, PermissionStatus } from './types';

const STATES: Readonly<Record<string, PermissionStatus>> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

/** A browser asks for the files that are chosen, not for all of them. */
const isAlwaysGranted = (permission: Permission): boolean => permission === 'mediaLibrary';
/** Nor does it have a question for what only phones know. */
const isUnknown = (permission: Permission): boolean =>
  permission === 'appTrackingTransparency' || !navigator.mediaDevices;

export const checkPermission = async (permission: Permission): Promise<PermissionStatus> => {
  if (isAlwaysGranted(permission)) return 'granted';
  if (isUnknown(permission)) return 'unavailable';
  try {
    const { state } = await navigator.permissions.query({ name: permission as PermissionName });
    return STATES[state] ?? 'denied';
  } catch {
    // Some browsers don't tell: asking does no harm.
    return 'denied';
  }
};

/** The browser asks when the device is first used. */
export const requestPermission = async (permission: Permission): Promise<PermissionStatus> => {
  if (isAlwaysGranted(permission)) return 'granted';
  if (isUnknown(permission)) return 'unavailable';
  try {
    const wanted = permission === 'camera' ? { video: true } : { audio: true };
    const stream = await navigator.mediaDevices.getUserMedia(wanted);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (error) {
    const isRefused = error instanceof DOMException && error.name === 'NotAllowedError';
    return isRefused ? checkPermission(permission) : 'unavailable';
  }
};

/** A browser's settings can't be opened from a page. */
export const openAppSettings: (() => Promise<void>) | undefined = undefined;
