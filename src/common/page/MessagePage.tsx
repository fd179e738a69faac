/*
 * Covers its area with the design's main color and centers a white card on it, with an optional
 * heading, text and retry button above the button to disconnect. What the card holds depends on
 * the props alone, and the colors come from the store, so the page keeps no state of its own.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DisconnectButton } from '@/common/session/DisconnectButton';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface MessagePageProps {
  /**
   * Undefined and an empty string alike leave the heading out, so the card keeps no gap for it;
   * `text` works the same way.
   */
  readonly title?: string;
  readonly text?: string;
  /**
   * Its presence shows the retry button.
   */
  readonly onRetry?: () => void;
}

/** Stands in place of the app and says why. The user can always try again, or leave. */
export const MessagePage = ({ title, text, onRetry }: MessagePageProps) => {
  const t = useTranslate();
  // `mainColorText` is only for the label on the retry button, which is drawn in `mainColor`; the
  // card stays white in any design.
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <View style={[styles.page, { backgroundColor: mainColor }]}>
      <View style={styles.card}>
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {onRetry && (
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            labelStyle={{ color: mainColorText }}
            label={t('global-user:retry')}
            onPress={onRetry}
          />
        )}
        <DisconnectButton variant="secondary-default" />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  card: {
    width: '100%',
    maxWidth: 420,
    alignItems: 'center',
    gap: 16,
    padding: 28,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  text: { ...Look.type.text, textAlign: 'center' },
});
