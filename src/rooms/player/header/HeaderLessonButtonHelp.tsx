import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { KeyboardIcon } from '@/design-system/icons/general/KeyboardIcon';
import { QuestionIcon } from '@/design-system/icons/general/QuestionIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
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
  const card = useRef<View>(null);
  useDialogLayer(card, onClose);
  const text = (name: string): string => t(`global-user:lesson.keyboardHelp.${name}`);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable aria-label={t('global-user:showLess')} onPress={onClose} style={StyleSheet.absoluteFill} />
      <View ref={card} tabIndex={-1} role="dialog" style={styles.card}>
        <View style={styles.title}>
          <KeyboardIcon size={20} color="#272241" />
          <Text role="heading" {...{ 'aria-level': 2 }} style={styles.titleText}>
            {text('title')}
          </Text>
        </View>
        {SHORTCUTS.map(([group, ...keys]) => (
          <View key={group} style={styles.row}>
            {keys.map((key) => (
              <Text key={key} style={styles.key}>
                {text(`${group}.${key}`)}
              </Text>
            ))}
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

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  card: {
    position: 'absolute',
    top: 50,
    end: 12,
    minWidth: 260,
    padding: 16,
    gap: 12,
    borderRadius: 14,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: '#e2e5e9',
  },
  titleText: { fontSize: 15, fontWeight: 'bold', color: '#272241' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  key: {
    minWidth: 28,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: '#c9ced6',
    borderRadius: 6,
    textAlign: 'center',
    fontSize: 13,
    color: '#272241',
  },
  description: { marginStart: 6, fontSize: 14, color: '#535068' },
});
