import { createContext, use } from 'react';
import { isContrastRatioAcceptable } from '@/design-system/design/colorRules';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';

const WHITE = Look.color.surface;
const LEAST_CONTRAST = 2.4;

/** What is written on a panel is white, unless the organisation has chosen a colour on which nobody could read it. */
export const getInk = (panelColor: string): string =>
  isContrastRatioAcceptable(WHITE, panelColor, LEAST_CONTRAST) ? WHITE : palette.darkBlue500;

export const InkContext = createContext(WHITE);

export const useInk = (): string => use(InkContext);
