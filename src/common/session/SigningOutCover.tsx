/*
 * Covers its parent with a spinner and a text while a sign-out is under way, and draws nothing
 * otherwise. It follows the flag kept in signingOut, so a call of setSigningOut is what brings it
 * up or takes it away.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useIsSigningOut } from './signingOut';

/** Hides everything of the user who leaves, while the last of their work is sent. */
export const SigningOutCover = () => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // The last hook, called before any return, so the order of hooks is the same in each render.
  if (!useIsSigningOut()) return null;
  return (
    <View role="status" style={styles.cover}>
      <ActivityIndicator size="large" color={mainColor} />
      <Text style={styles.text}>{t('global-user:parameters.disconnect')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: Look.color.surface,
  },
  text: { ...Look.type.text, color: Look.color.text },
});
