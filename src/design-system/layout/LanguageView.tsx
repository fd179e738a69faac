import { useSyncExternalStore } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { getDirection } from '@/design-system/typography/fontTokens';
import { subscribeToTranslations } from '@/i18n/translator';

interface LanguageViewProps extends ViewProps {
  /** Whose words are laid out one by one: they keep its order, whatever the interface speaks. */
  readonly text?: string;
}

const FIRST_LETTER = /\p{L}/u;
const RIGHT_TO_LEFT_LETTER = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/;

const getTextDirection = (text: string | undefined): 'ltr' | 'rtl' | undefined => {
  const letter = text?.match(FIRST_LETTER)?.[0];
  if (!letter) return undefined;
  return RIGHT_TO_LEFT_LETTER.test(letter) ? 'rtl' : 'ltr';
};

/** Runs the way the interface language is written, with all that lies in it: from right to left in Arabic. */
export const LanguageView = ({ text, style, ...props }: LanguageViewProps) => {
  const spoken = useSyncExternalStore(subscribeToTranslations, getDirection, getDirection);
  const direction = getTextDirection(text) ?? spoken;
  return Platform.OS === 'web' ? (
    // The attribute, not the style: margins and borders at the start of a row go by it.
    <View {...props} {...{ dir: direction }} style={style} />
  ) : (
    <View {...props} style={[{ direction }, style]} />
  );
};
