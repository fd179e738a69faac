import type { CodeCameraProps } from './types';

/** In the browser codes are typed. */
export const canScanCodes: boolean = false;

export const CodeCamera = (_props: CodeCameraProps) => null;
