import type { Images } from '@/core/model/records/common';

type ImageType = NonNullable<Images[number]['type']>;

type MaybeImages = Images | null | undefined;

export const getImageWithType = (images: MaybeImages, type: ImageType): Images[number] | undefined =>
  images?.find((image) => image.type === type);

export { getImageWithType as findImageByType };

/** Address of the variant asked for, else of the fallback variant. Without a type: the best that there is. */
export const getImageUrlWithType = (
  images: MaybeImages,
  type?: ImageType,
  fallbackType?: ImageType,
): string | undefined => {
  if (!type)
    return (
      getImageWithType(images, 'site') ??
      getImageWithType(images, 'original') ??
      images?.find(({ url }) => url)
    )?.url;
  return (
    getImageWithType(images, type) ?? (fallbackType ? getImageWithType(images, fallbackType) : undefined)
  )?.url;
};
