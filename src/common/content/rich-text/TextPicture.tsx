import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { getLocalPathFromState } from '@/core/offline/localCopies';
import { useAppSelector } from '@/core/store/hooks';

interface TextPictureProps {
  readonly url: string;
  readonly description: string;
}

/** A picture in a text, in its own measure: the text says nothing about that. */
export const TextPicture = ({ url, description }: TextPictureProps) => {
  const source = useAppSelector((state) => getLocalPathFromState(state, url) ?? url);
  const [ratio, setRatio] = useState<number>();

  useEffect(() => {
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

  return <ImageWithZoom url={url} ratio={ratio} accessibilityLabel={description || undefined} />;
};
