import { useSyncExternalStore } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { getDirection } from '@/design-system/typography/fontTokens';
import { subscribeToTranslations } from '@/i18n/translator';

/** Runs the way the interface language is written, with all that lies in it: from right to left in Arabic. */
export const LanguageView = ({ style, ...props }: ViewProps) => {
  const direction = useSyncExternalStore(subscribeToTranslations, getDirection, getDirection);
  return Platform.OS === 'web' ? (
    // The attribute, not the style: margins and borders at the start of a row go by it.
    <View {...props} {...{ dir: direction }} style={style} />
  ) : (
    <View {...props} style={[{ direction }, style]} />
  );
};
