/*
 * Draws a small notice over the sign-in page when it is handed an error, and nothing otherwise.
 */
import { StyleSheet, View } from 'react-native';
import type { CustomLoginProps } from '@/core/context/build/types';
import { Alert } from '@/design-system/messages/Alert';
import { useTranslate } from '@/i18n/useTranslate';

/** Tells who helps, once a sign-in has failed. */
export default function HelpLine({ err, error }: CustomLoginProps) {
  const t = useTranslate();
  if (!err && !error) return null;
  return (
    <View style={styles.place}>
      <Alert type="info" size="small" label={t('global-user:ownScreens.help')} />
    </View>
  );
}

/**
 * Lying absolutely, the notice moves nothing on the page, and touches pass through it to what is
 * beneath.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 64,
    left: 16,
    right: 16,
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
