/*
 * Reads the sign-in page's logo, pictures and colours from the store and lets the build's login
 * settings override some of them. The logo and the text colour never come from the build, and the
 * two colours end in a fixed fallback.
 */
import {
  getWebAppBackground,
  getWebAppBackgroundImages,
  getWebAppLogo,
} from '@/core/context/appParamsSelectors';
import type { LoginConfig } from '@/core/context/build/types';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { useAppSelector } from '@/core/store/hooks';

type Picture = string | { readonly uri?: string };

/**
 * Undefined stays undefined here, so that the hook's `??` can go on to the store's background.
 */
const getAddress = (picture: Picture | undefined): string | undefined =>
  typeof picture === 'string' ? picture : picture?.uri;

/** How the organisation's sign-in looks: what the build says, else the organisation's design. */
export const useLoginLook = ({ bgImage, imagesUrls, loginColor }: LoginConfig) => {
  const design = useAppSelector(getDesign);
  const logo = useAppSelector(getWebAppLogo);
  const background = useAppSelector(getWebAppBackground);
  const backgrounds = useAppSelector(getWebAppBackgroundImages);
  // An empty list from the build still wins over the store's pictures, because `??` skips only
  // null and undefined.
  return {
    logo,
    backgroundImage: getAddress(bgImage as Picture | undefined) ?? background,
    backgroundImageUrls: (imagesUrls as readonly string[] | undefined) ?? backgrounds,
    mainColor: loginColor || design.mainColor || fallbackDesign.mainColor,
    mainColorText: design.mainColorText || fallbackDesign.mainColorText,
  };
};
