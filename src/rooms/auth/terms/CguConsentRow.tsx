import { Pressable, StyleSheet, View } from 'react-native';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { ClickableUrlComponent } from './ClickableUrlComponent';

interface CguConsentRowProps {
  readonly url?: string;
  readonly text: string;
  readonly clickableText: string;
  readonly isTicked: boolean;
  readonly isReadOnly?: boolean;
  readonly onToggle: () => void;
}

/** One thing to agree to, with a link to what it is. */
export const CguConsentRow = ({
  url,
  text,
  clickableText,
  isTicked,
  isReadOnly = false,
  onToggle,
}: CguConsentRowProps) =>
  isReadOnly ? (
    <View style={[styles.row, styles.centred]}>
      <ClickableUrlComponent url={url} clickableText={clickableText} />
    </View>
  ) : (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={isTicked}
        aria-label={text}
        onPress={onToggle}
        style={styles.tick}
      >
        <CheckboxMark size="medium" checked={isTicked} />
      </Pressable>
      <ClickableUrlComponent url={url} text={text} clickableText={clickableText} />
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  centred: { justifyContent: 'center' },
  tick: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
