import type { CameraModalProps } from './cameraTypes';

/** Phones open their own camera. */
export const CameraModal = (_props: CameraModalProps) => null;
