import { Image } from 'expo-image';
import { useFileAddress } from '@/platform/ownFiles/ownFiles';
import type { PictureProps } from './pictureTypes';

/** A picture from an address, kept on the device once it was loaded. */
export const Picture = ({ uri, resizeMode = 'cover', style, onLoad, onError, label }: PictureProps) => (
  <Image
    source={useFileAddress(uri)}
    contentFit={resizeMode}
    style={style}
    onLoad={onLoad}
    onError={onError}
    accessible={Boolean(label)}
    accessibilityLabel={label}
  />
);
