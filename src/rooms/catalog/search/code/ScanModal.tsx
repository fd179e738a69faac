import { StyleSheet, View } from 'react-native';
import { WholeWindow } from '@/common/dialogs/WholeWindow';
import { CloseButton } from '@/common/page/CloseButton';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { CodeReader } from './CodeReader';

interface ScanModalProps {
  readonly onClose?: () => void;
}

/** Reads a code over whatever is open, and leaves with what it opens. */
export const ScanModal = ({ onClose }: ScanModalProps) => (
  <WholeWindow onLeave={onClose}>
    <View style={styles.head}>
      <CloseButton onPress={onClose} />
    </View>
    <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <CodeReader onOpened={onClose} />
    </KeyboardScrollView>
  </WholeWindow>
);

const styles = StyleSheet.create({
  head: { alignItems: 'flex-end', padding: 8 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
