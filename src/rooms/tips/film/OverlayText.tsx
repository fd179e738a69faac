import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { withoutOutline } from '@/design-system/inputs/fieldStyles';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { OverlayColors, OverlayLook } from './overlayLooks';
import { WordChips } from './WordChips';

interface OverlayTextProps {
  readonly look: OverlayLook;
  readonly colors: OverlayColors;
  readonly text: string;
  /** Each word stands on a ground of its own. */
  readonly hasChips: boolean;
  /** Given where the text is written. */
  readonly onChange?: (text: string) => void;
}

/** The words of a text over a film. Where they are written they look as they will, and take the room that they will. */
export const OverlayText = ({ look, colors, text, hasChips, onChange }: OverlayTextProps) => {
  const t = useTranslate();
  const [isWriting, setIsWriting] = useState(false);
  const color = hasChips && onChange ? colors.mainColorText : look.getInk(colors);
  const style = [styles.text, { color, fontSize: look.fontSize, lineHeight: look.lineHeight }];
  if (!onChange) return hasChips ? <WordChips text={text} /> : <Text style={style}>{text}</Text>;
  if (hasChips && text.trim() && !isWriting)
    return (
      <Pressable
        role="button"
        aria-label={t('global-user:tips.editTextPlaceHolder')}
        onPress={() => setIsWriting(true)}
      >
        <WordChips text={text} />
      </Pressable>
    );
  const placeholder = t('global-user:tips.editTextPlaceHolder');
  return (
    <View>
      {/* Gives the field the height of its text. */}
      <Text aria-hidden style={[style, styles.measure]}>
        {`${text || placeholder}\u200b`}
      </Text>
      <TextInput
        multiline
        autoFocus={isWriting}
        autoCorrect={false}
        value={text}
        maxLength={look.maxLength}
        placeholder={placeholder}
        placeholderTextColor={hasChips ? 'white' : color}
        accessibilityLabel={placeholder}
        underlineColorAndroid="transparent"
        onChangeText={onChange}
        onFocus={() => setIsWriting(true)}
        onBlur={() => setIsWriting(false)}
        style={[style, styles.input, withoutOutline]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  text: { fontFamily: Look.type.text.fontFamily, fontWeight: 'bold', textAlign: 'center' },
  measure: { opacity: 0 },
  input: { ...StyleSheet.absoluteFill, padding: 0, overflow: 'hidden' },
});
