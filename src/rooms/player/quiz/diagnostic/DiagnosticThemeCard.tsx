/*
 * Shows a theme's name, percentage and description, and unfolds the analysis text when pressed.
 * The text is chosen from the theme's threshold, and its presence decides whether the card can be
 * opened. Each card holds its own open state, so several can stand open at once.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { colors } from '@/design-system/earlier/tokens';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { type AnalysedTheme, getThemeAnalysis } from './diagnosticFigures';

/** What a theme's result means: opened by a press. */
export const DiagnosticThemeCard = ({ theme }: { readonly theme: AnalysedTheme }) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  // Uses the percentage as it came, before the cap below. When there is no text, the press is
  // disabled, the caret is left out and aria-expanded is unset, so a screen reader doesn't
  // announce a card that can open.
  const analysis = getThemeAnalysis(theme);
  // One choice may count on several axes, which together can bring more than the best of them.
  const percentage = Math.min(100, theme.percentage ?? 0);
  // The component is picked into a capitalised variable because JSX would read a lower-case name
  // as a host element.
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={analysis ? isOpen : undefined}
        disabled={!analysis}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.head}
      >
        <View style={styles.row}>
          <Text style={styles.name}>{theme.name}</Text>
          <View style={styles.frame}>
            <Text style={styles.percentage}>{percentage}%</Text>
          </View>
          {analysis ? <Caret size={20} color={colors.neutral.$60} /> : null}
        </View>
        {theme.description ? <Text style={styles.description}>{theme.description}</Text> : null}
      </Pressable>
      {isOpen && analysis ? (
        <View style={styles.analysis}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {t('global-user:lesson.chapter.quizz.diagnostic.analysis')}
          </Text>
          <MDRenderNative text={analysis} fontSize={15} />
        </View>
      ) : null}
    </View>
  );
};

/**
 * The name takes the free width of its row, which pushes the percentage and the caret to the end.
 * Tabular digits share one width, so the figures keep the same size from card to card.
 */
const styles = StyleSheet.create({
  card: { borderRadius: Look.corner.card, backgroundColor: 'white', ...Tokens.shadow.soft },
  head: { minHeight: 56, justifyContent: 'center', gap: 6, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, ...Look.type.text, fontWeight: '600', color: colors.neutral.$100 },
  frame: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: Look.corner.chip,
    borderColor: colors.neutral.$10,
  },
  percentage: { ...Look.type.hint, fontWeight: '600', fontVariant: ['tabular-nums'] },
  // A step darker than the other quiet texts: small and grey it would be hard to read.
  description: { ...Look.type.hint, color: colors.neutral.$60 },
  analysis: {
    marginHorizontal: 14,
    paddingVertical: 14,
    gap: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
  },
  title: { ...Look.type.hint, fontWeight: '600' },
});
