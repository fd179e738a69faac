/*
 * Provides the two messages that can stand in place of a profile tab's content: a spinner with a
 * text for that tab, and a failure with a button to try again. Both share one centred layout and
 * hold no state, so the caller decides which to show and what a retry does.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';
import type { UserProfileTab } from '../stats/profileStats';

/**
 * The translation key is built from the tab's value, so a new UserProfileTab needs a loader text
 * under that same name.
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

export const TabFailure = ({ onRetry }: { readonly onRetry: () => void }) => {
  const t = useTranslate();
  return (
    <View role="status" style={styles.message}>
      <Text style={styles.text}>{t('design-system:toast.error')}</Text>
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={useAppSelector(getMainColor)}
        label={t('global-user:retry')}
        onPress={onRetry}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: '#535068' },
});
