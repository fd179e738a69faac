import type { Images } from '@/model/records/common';

type ImageType = NonNullable<Images[number]['type']>;

/** Address of the variant asked for, else of the fallback variant. */
export const getImageUrlWithType = (
  images: Images | null | undefined,
  type?: ImageType,
  fallbackType?: ImageType,
): string | undefined => {
  const findUrl = (wanted: ImageType | undefined) => images?.find((image) => image.type === wanted)?.url;
  if (type) return findUrl(type) ?? (fallbackType && findUrl(fallbackType));
  return findUrl('site') ?? findUrl('original') ?? images?.find(({ url }) => url)?.url;
};
