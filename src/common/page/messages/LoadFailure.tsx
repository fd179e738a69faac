import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { LockSimpleIcon } from '@/design-system/icons/general/LockSimpleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ListMessage } from './ListMessage';

interface LoadFailureProps {
  readonly onRetry: () => void;
  /** It was only the line. */
  readonly isOffline?: boolean;
  /** Another try can't help: it is gone, or not for this user. */
  readonly isRefused?: boolean;
  /** What went wrong, where it is known. */
  readonly text?: string;
}

/** Says that something could not be loaded, and tries again on request where that may help. */
export const LoadFailure = ({ onRetry, isOffline = false, isRefused = false, text }: LoadFailureProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  if (isRefused)
    return <ListMessage Icon={LockSimpleIcon} title={t('global-user:track.loadingInacessibleTitle')} />;
  return (
    <View role="status" style={styles.message}>
      <Text style={styles.text}>
        {text ?? t(isOffline ? 'global-user:connection.noInternet' : 'design-system:toast.error')}
      </Text>
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={mainColor}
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
