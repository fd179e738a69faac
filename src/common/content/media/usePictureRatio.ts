import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { getLocalPathFromState } from '@/core/offline/localCopies';
import { useAppSelector } from '@/core/store/hooks';

/** Width by height of a picture, once it is known. */
export const usePictureRatio = (url: string): number | undefined => {
  const source = useAppSelector((state) => getLocalPathFromState(state, url) ?? url);
  const [ratio, setRatio] = useState<number>();

  useEffect(() => {
    if (!source) return undefined;
    let isGone = false;
    Image.getSize(
      source,
      (width, height) => {
        if (!isGone && width && height) setRatio(width / height);
      },
      // The picture itself shows that it can't be had.
      () => {},
    );
    return () => {
      isGone = true;
    };
  }, [source]);

  return ratio;
};
