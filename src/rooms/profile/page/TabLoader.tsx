/*
 * Fills the place of a profile tab with a spinner and a line of text while its data is on the way,
 * announced to assistive technology as a status.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { UserProfileTab } from '../stats/profileStats';

/**
 * The tab's value becomes the last part of the translation key, so a new tab also needs its own
 * text under `userProfile.loader`.
 */
export const TabLoader = ({ tab }: { readonly tab: UserProfileTab }) => {
  const t = useTranslate();
  return (
    <View role="status" style={styles.message}>
      <ActivityIndicator size="large" color={useAppSelector(getMainColor)} />
      <Text style={styles.text}>{t(`global-user:userProfile.loader.${tab}`)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
