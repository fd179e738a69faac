/*
 * Lists a card for each analysed theme, or a line of text when there is none.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiagnosticThemeCard } from './DiagnosticThemeCard';
import { type AnalysedTheme, listAnalysedThemes } from './diagnosticFigures';

/** The results in words, theme by theme. */
export const DiagnosticAnalysisScreen = ({
  analysisData,
}: {
  readonly analysisData: readonly AnalysedTheme[];
}) => {
  const t = useTranslate();
  // The emptiness check looks at this list, not at the raw data, so the text also appears when
  // there was data but listAnalysedThemes returned nothing from it. The theme ids serve as keys
  // and must differ within the list.
  const themes = listAnalysedThemes(analysisData);
  return (
    <View style={styles.list}>
      {themes.map((theme) => (
        <DiagnosticThemeCard key={theme._id} theme={theme} />
      ))}
      {!themes.length && (
        <Text style={styles.none}>{t('global-user:lesson.chapter.quizz.diagnostic.noAnalysisData')}</Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  none: { textAlign: 'center', ...Look.type.text, color: colors.neutral.$60 },
});
