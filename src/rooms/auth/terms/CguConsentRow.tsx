/*
 * Draws one line of consent in either of two forms. Read-only, it is just the centred link,
 * without the box or the words around it; otherwise a checkbox stands beside a sentence that holds
 * the link, and a press on either calls onToggle. The row keeps no tick of its own: isTicked comes
 * from the parent, which has to answer onToggle by changing it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { ClickableUrlComponent } from './ClickableUrlComponent';

interface CguConsentRowProps {
  readonly url?: string;
  readonly text: string;
  /**
   * Becomes the link at its first occurrence in the text, or behind the text where it doesn't
   * occur in it.
   */
  readonly clickableText: string;
  readonly mainColor: string;
  readonly isTicked: boolean;
  readonly isReadOnly?: boolean;
  readonly onToggle: () => void;
}

/** One thing to agree to, with a link to what it is. */
export const CguConsentRow = ({
  url,
  text,
  clickableText,
  mainColor,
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
        <CheckboxMark size="medium" checked={isTicked} color={mainColor} />
      </Pressable>
      {/* The words tick too, all but the link. Keys and screen readers have the box for it. */}
      <Pressable accessible={false} tabIndex={-1} onPress={onToggle} style={styles.words}>
        <ClickableUrlComponent url={url} text={text} clickableText={clickableText} />
      </Pressable>
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  words: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  centred: { justifyContent: 'center' },
  tick: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
