/*
 * Fills the place of a screen that isn't there yet: with a spinner after a delay and, if the
 * caller hands over `onRetry`, with a message and a button. The two don't depend on each other:
 * the message doesn't wait for the timer, and the spinner stays beside it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Most screens are there before an eye could follow: a sign of waiting would only flicker. */
const PATIENCE = 300;

interface ScreenLoadingProps {
  /** The line is gone: says so, and lets the user try again. */
  readonly onRetry?: () => void;
}

export const ScreenLoading = ({ onRetry }: ScreenLoadingProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    // `setTimeout` passes its third argument on, so this calls `setIsLate(true)`. A screen that
    // comes after 200 ms unmounts this one before the 300 are over, and the cleanup drops the
    // timer.
    const timer = setTimeout(setIsLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.page}>
      {isLate && <ActivityIndicator size="large" color={mainColor} />}
      {onRetry && (
        <>
          <Text role="alert" style={styles.text}>
            {t('global-user:noNetwork')}
          </Text>
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:retry')}
            onPress={onRetry}
          />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, backgroundColor: 'white' },
  text: { ...Look.type.title, color: Look.color.text },
});
