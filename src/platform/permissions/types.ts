/** What the app may ask the device for. */
export const PERMISSIONS = {
  CAMERA: 'camera',
  MEDIA_LIBRARY: 'mediaLibrary',
  MICROPHONE: 'microphone',
  /** To follow somebody through the apps of others. */
  APP_TRACKING_TRANSPARENCY: 'appTrackingTransparency',
} as const;
export type Permission = (typeof PERMISSIONS)[keyof typeof PERMISSIONS];

/** "blocked": only the device's settings can change it. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';
