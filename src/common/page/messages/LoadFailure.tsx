import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface LoadFailureProps {
  readonly onRetry: () => void;
  /** It was only the line. */
  readonly isOffline?: boolean;
}

/** Says that something could not be loaded, and tries again on request. */
export const LoadFailure = ({ onRetry, isOffline = false }: LoadFailureProps) => {
  const t = useTranslate();
  return (
    <View role="status" style={styles.message}>
      <Text style={styles.text}>
        {t(isOffline ? 'global-user:connection.noInternet' : 'design-system:toast.error')}
      </Text>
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
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
