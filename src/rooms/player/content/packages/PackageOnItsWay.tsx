/*
 * Fills the place of a packaged course that can't be shown yet. Without an obstacle it shows a
 * spinner with an explanation, announced as a status; with one it shows a failure message that
 * offers a retry. The caller owns the download and tells its state through the obstacle alone.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import type { DownloadFailure } from '@/core/store/state/offline';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface PackageOnItsWayProps {
  /**
   * For line the message is the offline one, with a note about automatic reloading below it. For
   * room it gets its own text, and other values leave the wording to LoadFailure.
   */
  readonly obstacle?: DownloadFailure;
  readonly onRetry: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Says that a packaged course comes, which may take minutes, or what it waits for. */
export const PackageOnItsWay = ({ obstacle, onRetry, style }: PackageOnItsWayProps) => {
  const t = useTranslate();
  return (
    <View style={[styles.waiting, style]}>
      {obstacle ? (
        <View>
          <LoadFailure
            isOffline={obstacle === 'line'}
            text={obstacle === 'room' ? t('global-user:scorm.noRoom') : undefined}
            onRetry={onRetry}
          />
          {obstacle === 'line' && (
            <Text style={[styles.text, styles.promise]}>{t('global-user:connection.automaticReload')}</Text>
          )}
        </View>
      ) : (
        <View role="status" style={styles.message}>
          <ActivityIndicator size="large" />
          <Text style={styles.title}>{t('global-user:scorm.isLoadingTitle')}</Text>
          <Text style={styles.text}>{t('global-user:scorm.isLoadingDescription')}</Text>
        </View>
      )}
    </View>
  );
};

/**
 * The outer style only centres vertically; the caller's style is applied after it and wins where
 * both set the same property.
 */
const styles = StyleSheet.create({
  waiting: { justifyContent: 'center' },
  message: { alignItems: 'center', gap: 16, padding: 24 },
  title: { ...Look.type.text, textAlign: 'center', fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  promise: { paddingHorizontal: 24 },
});
