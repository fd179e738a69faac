import { type BarcodeSettings, CameraView } from 'expo-camera';
import type { CodeCameraProps } from './types';

const SETTINGS: BarcodeSettings = {
  barcodeTypes: ['qr', 'ean13', 'ean8', 'code128', 'code39', 'datamatrix'],
};

export const canScanCodes = true;

/** What the camera sees, and the codes in it. The camera must be allowed before it is drawn. */
export const CodeCamera = ({ onCode, style }: CodeCameraProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={SETTINGS}
    onBarcodeScanned={({ data }) => onCode(data)}
    style={style}
  />
);
