import { useWindowDimensions } from 'react-native';

type DeviceType = 'desktop' | 'tablet' | 'mobile';

const DESKTOP_WIDTH = 1024;
const TABLET_WIDTH = 768;

const getDeviceType = (width: number): DeviceType => {
  if (width >= DESKTOP_WIDTH) return 'desktop';
  return width >= TABLET_WIDTH ? 'tablet' : 'mobile';
};

/** The window's size and the class of device that it stands for. */
export const useScreenDimension = () => {
  const { width, height } = useWindowDimensions();
  return { width, height, deviceType: getDeviceType(width) };
};
