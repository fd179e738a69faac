/*
 * Draws one attempt at a fixed width, as the date above either a written analysis or a radar
 * graph. The figures come from one quiz or from a list of quizzes, and both cases yield the same
 * three values, so the rendering doesn't need to know which it was given. The themes are then
 * merged with their percentages, and that merged list feeds both the analysis and the graph.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Design } from '@/core/model/records/organisation';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { DiagnosticAnalysisScreen } from './DiagnosticAnalysisScreen';
import { DiagnosticRadarGraph } from './DiagnosticRadarGraph';
import {
  computeAllPointRatio,
  computePointRatio,
  getDiagnosticAllQuizzGraphData,
  getDiagnosticAllQuizzThemeData,
  getDiagnosticGraphData,
  getDiagnosticThemeData,
  type Theme,
} from './diagnosticFigures';

interface DiagnosticSlideProps {
  readonly quizz: Quizz | readonly Quizz[];
  readonly record: LessonActive;
  readonly design: Design;
  readonly width: number;
  readonly graphHeight: number;
  readonly showAnalysisScreen: boolean;
  /** A slide far from the one in view only keeps its place. */
  readonly isNear: boolean;
  readonly onTooltipPress: (theme: Theme) => void;
}

/**
 * A plain Array.isArray check doesn't narrow a readonly array out of the union, so the false
 * branch would still admit a list. This guard makes both branches of getFigures type-check.
 */
const isList = (quizz: Quizz | readonly Quizz[]): quizz is readonly Quizz[] => Array.isArray(quizz);

const getFigures = (quizz: Quizz | readonly Quizz[], record: LessonActive) =>
  isList(quizz)
    ? {
        graphData: getDiagnosticAllQuizzGraphData(quizz, record),
        themes: getDiagnosticAllQuizzThemeData(quizz),
        percentages: computeAllPointRatio(quizz, record),
      }
    : {
        graphData: getDiagnosticGraphData(quizz, record),
        themes: getDiagnosticThemeData(quizz),
        percentages: computePointRatio(quizz, record),
      };

/** One attempt: its date, and its results as a graph or in words. */
export const DiagnosticSlide = ({
  quizz,
  record,
  design,
  width,
  graphHeight,
  showAnalysisScreen,
  isNear,
  onTooltipPress,
}: DiagnosticSlideProps) => {
  const language = useLanguage();
  const { graphData, themes, percentages } = getFigures(quizz, record);
  // Percentages has no key for a theme that no picked choice speaks about. Such a theme gets
  // undefined here, not 0, and listAnalysedThemes tells the two apart.
  const analysisData = themes.map((theme) => ({ ...theme, percentage: percentages[theme._id] }));
  // An attempt that was never sent has no date of the service yet: it is today's.
  const date = dayjs(record.startDate ?? record.answers?.[0]?.startTimeStamp)
    .locale(language)
    .format('L');
  // The analysis is shown whatever isNear says; the graph alone waits for it. A far slide in graph
  // mode still renders the outer view with its width and date, so its neighbours don't shift.
  return (
    <View style={{ width }}>
      <Text style={[styles.date, { color: design.mainColor }]}>{date}</Text>
      {showAnalysisScreen && <DiagnosticAnalysisScreen analysisData={analysisData} />}
      {!showAnalysisScreen && isNear && (
        <DiagnosticRadarGraph
          width={width}
          height={graphHeight}
          graphData={graphData}
          themesData={analysisData}
          design={design}
          onTooltipPress={onTooltipPress}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  date: { marginVertical: 6, textAlign: 'center', ...Look.type.hint, fontWeight: 'bold' },
});
