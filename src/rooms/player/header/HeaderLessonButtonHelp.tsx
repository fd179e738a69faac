/*
 * Shows a question mark button that opens a card with the keyboard shortcuts. The open state lives
 * in HeaderLessonButtonHelp, which mounts ShortcutCard in a portal while it is true and hands it
 * setFalse as onClose. The card builds its rows from SHORTCUTS, where the first name of each entry
 * is the group and the rest are its keys.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { KeyboardIcon } from '@/design-system/icons/general/KeyboardIcon';
import { QuestionIcon } from '@/design-system/icons/general/QuestionIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

/** Captions and what the keys do, by the names of their texts. */
const SHORTCUTS = [
  ['enterKey', 'enter'],
  ['backSpaceKey', 'backspace'],
  ['numberKeys', 'numberOne', 'numberFour'],
  ['arrowKeys', 'previous', 'next'],
] as const;

const ShortcutCard = ({ onClose }: { readonly onClose: () => void }) => {
  const t = useTranslate();
  // Points at the card itself, not at the layer around it, so that useDialogLayer works on the
  // dialog without the surface behind it.
  const card = useRef<ViewInstance>(null);
  // The card is mounted only while it is open, so this hook starts with the opening and ends with
  // the closing.
  useDialogLayer(card, onClose);
  // Completes a name from SHORTCUTS to a translation key. The entry 'numberKeys', 'numberOne',
  // 'numberFour' gives two captions, numberKeys.numberOne and numberKeys.numberFour, and one
  // numberKeys.description. A new entry therefore needs a text for each key and one for the
  // description.
  const text = (name: string): string => t(`global-user:lesson.keyboardHelp.${name}`);
  // The order matters: the Pressable fills the layer and comes before the card, so the card lies
  // on top. A press beside the card closes it, while one on the card does not reach the Pressable,
  // which is its sibling and not its parent. With tabIndex -1 the card can take focus from code
  // without becoming a stop for the Tab key.
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable aria-label={t('global-user:showLess')} onPress={onClose} style={StyleSheet.absoluteFill} />
      <View ref={card} tabIndex={-1} role="dialog" style={styles.card}>
        <View style={styles.title}>
          <KeyboardIcon size={20} color={Look.color.text} />
          <Text role="heading" aria-level={2} style={styles.titleText}>
            {text('title')}
          </Text>
        </View>
        {SHORTCUTS.map(([group, ...keys]) => (
          <View key={group} style={styles.row}>
            <View style={styles.keys}>
              {keys.map((key) => (
                <Text key={key} style={styles.key}>
                  {text(`${group}.${key}`)}
                </Text>
              ))}
            </View>
            <Text style={styles.description}>{text(`${group}.description`)}</Text>
          </View>
        ))}
      </View>
    </View>
  );
};

/** Tells which keys play a lesson. Only browsers have them. */
export const HeaderLessonButtonHelp = ({ mainTextColor }: { readonly mainTextColor?: string }) => {
  const t = useTranslate();
  // The button only opens. Closing comes from the card, through onClose.
  const { value: isOpen, setTrue, setFalse } = useBooleanState();
  return (
    <>
      <AccessibleTouchable
        accessibilityRole="button"
        accessibilityLabel={t('global-user:lesson.keyboardHelp.title')}
        onPress={setTrue}
        customWrapperStyle={styles.button}
      >
        <QuestionIcon size={22} color={mainTextColor} />
      </AccessibleTouchable>
      {isOpen && (
        <GlobalPortal>
          <ShortcutCard onClose={setFalse} />
        </GlobalPortal>
      )}
    </>
  );
};

/**
 * The card is placed within the layer that fills the portal, not beside the button. Its top of 50
 * equals the least height of the bar in HeaderLessonChapter, and end instead of right lets it
 * change sides with the writing direction.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  card: {
    position: 'absolute',
    top: 50,
    end: 12,
    minWidth: 260,
    padding: 16,
    gap: 12,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
  },
  titleText: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  keys: { minWidth: 72, flexDirection: 'row', gap: 6 },
  key: {
    minWidth: 28,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.chip,
    textAlign: 'center',
    ...Look.type.fact,
    color: Look.color.text,
  },
  description: { ...Look.type.hint, color: Look.color.hint },
});
