import type { Design } from '@/core/model/records/organisation';

/** The look until an organisation's design is known. */
export const fallbackDesign = {
  mainColor: '#00b1d0',
  mainColorText: '#ffffff',
  secondaryColor: '#2AAB67',
  secondaryColorText: '#ffffff',
  thirdColor: '#f0c816',
  thirdColorText: '#ffffff',
  svgLogo: null,
  avatarQuestionSvg: null,
  img: null,
  highContrast: {
    mainHighContrastColor: '#00b1d0',
    mainHighContrastColorText: '#2AAB67',
  },
} as const satisfies Design & Readonly<Record<string, unknown>>;
