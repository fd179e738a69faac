/*
 * Draws a wheel and, if there is text, a line under it in a `SimpleModal` whose overlay takes no
 * presses.
 */
import { StyleSheet, Text } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface LoadingModalProps {
  /** An empty text shows the wheel alone. */
  readonly label?: string;
  /**
   * Passed on as the modal's `onClose`. The overlay can't call it here, but `SimpleModal` also
   * hands its closing to `useDialogLayer`, so that way out still ends in this callback.
   */
  readonly onModalClose?: () => void;
}

/** The app waits for something that can't be interrupted by a press beside it. */
export const LoadingModal = ({ label, onModalClose }: LoadingModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // `??` and not `||`, so that an empty label stays empty: `undefined` gives the translated
  // loading text, while '' passes through and fails the check below, which leaves the text out.
  const text = label ?? t('global-user:loading');
  return (
    <SimpleModal disableOverlay onClose={onModalClose} containerStyle={styles.card}>
      <ActivityIndicator size="large" color={mainColor || Look.color.text} />
      {text ? (
        <Text role="status" style={styles.text}>
          {text}
        </Text>
      ) : null}
    </SimpleModal>
  );
};

const styles = StyleSheet.create({
  card: { maxWidth: 320, alignItems: 'center', gap: 16, paddingVertical: 32 },
  text: { ...Look.type.title, textAlign: 'center', color: Look.color.text },
});
