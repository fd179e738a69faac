/*
 * Covers the window with a heading, a close button and the code reader. Leaving the window,
 * pressing the button and the reader's onOpened all lead to the same onClose. No state is kept
 * here, so whoever shows the modal must also take it away.
 */
import { StyleSheet, Text, View } from 'react-native';
import { WholeWindow } from '@/common/dialogs/WholeWindow';
import { CloseButton } from '@/common/page/CloseButton';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { CodeReader } from './CodeReader';

interface ScanModalProps {
  readonly onClose?: () => void;
}

/** Reads a code over whatever is open, and leaves with what it opens. */
export const ScanModal = ({ onClose }: ScanModalProps) => {
  const t = useTranslate();
  // With taps "handled", a button in the scrolled content gets its press while the keyboard is up,
  // instead of the first tap just hiding the keyboard.
  return (
    <WholeWindow onLeave={onClose}>
      <View style={styles.head}>
        <Text role="heading" aria-level={1} style={styles.title}>
          {t('global-user:menu-bar.header.searchByCode')}
        </Text>
        <CloseButton onPress={onClose} />
      </View>
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CodeReader onOpened={onClose} />
      </KeyboardScrollView>
    </WholeWindow>
  );
};

/**
 * flexGrow stretches short content to the full height, so that it is centred, and still lets
 * taller content scroll.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingStart: 16,
    paddingEnd: 8,
  },
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
