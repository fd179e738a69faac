/*
 * Draws a radar chart: rings and axes as the grid, one outline per series, and a pressable label
 * at the end of each axis. Each theme gets an angle from its place in the list, and the axes,
 * corners and labels all use that same angle. Shapes are drawn in SVG, while the labels are views
 * laid over it in the same coordinates. Later shapes cover earlier ones, so the order is grid,
 * outlines, dots, labels.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Design } from '@/core/model/records/organisation';
import { alpha } from '@/design-system/design/colorRules';
import { colors } from '@/design-system/earlier/tokens';
import Svg, { Circle, Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiagnosticThemeLabel } from './DiagnosticThemeLabel';
import type { GraphSeries, Theme } from './diagnosticFigures';
import { getPointAt, getThemeAngle, TOOLTIP_HEIGHT, TOOLTIP_WIDTH, toPath } from './radarGeometry';

interface DiagnosticRadarGraphProps {
  readonly width: number;
  readonly height: number;
  /**
   * Values are matched to themes by id, so the order within a series doesn't matter.
   */
  readonly graphData: readonly GraphSeries[];
  /**
   * The order here decides where each theme stands around the centre.
   */
  readonly themesData: readonly Theme[];
  readonly design: Design;
  readonly onTooltipPress: (theme: Theme) => void;
}

/**
 * The rings as shares of the radius. The outermost, at 1, is also the one that gets a faint fill.
 */
const TICKS = [0.2, 0.4, 0.6, 0.8, 1];
/**
 * Used twice: taken off the radius, then added back for the labels' tips, so the labels begin just
 * outside the outer ring.
 */
const LABEL_GAP = 10;
const line = { stroke: colors.neutral.$20, strokeWidth: 1.75, fill: 'none' };

/** How far the learner came in each theme, as a web around a centre. */
export const DiagnosticRadarGraph = ({
  width,
  height,
  graphData,
  themesData,
  design: { mainColor = Look.color.text, mainColorText = Look.color.surface },
  onTooltipPress,
}: DiagnosticRadarGraphProps) => {
  const t = useTranslate();
  // Without series or themes there is nothing to draw, so a text takes the chart's place. The hook
  // above has to stay before this return.
  if (!graphData.length || !themesData.length)
    return (
      <View style={styles.noGraph}>
        <Text style={styles.noGraphText}>
          {t('global-user:lesson.chapter.quizz.diagnostic.wrongGraphData')}
        </Text>
      </View>
    );

  const centre = { x: width / 2, y: height / 2 };
  // The smaller of the two measures wins, so the circle stays round. Each side first gives up room
  // for a label: its height above and below, its width left and right.
  const radius = Math.min(height / 2 - TOOLTIP_HEIGHT, width / 2 - TOOLTIP_WIDTH) - LABEL_GAP;
  // Worked out once and shared, so lines, corners and labels can't disagree.
  const axes = themesData.map((theme, index) => ({
    theme,
    angle: getThemeAngle(index, themesData.length),
  }));
  // Turns each value into a distance from the centre, held between 0 and 1. With a radius of 160,
  // a value of 0.75 lies 120 out and 1.3 stops at 160. A theme that the series doesn't mention
  // counts as 0 and falls on the centre. Points keep the order of the axes, which lets the dots
  // below take their theme's id by index.
  const outlines = graphData.map(({ axeId, axeData }) => ({
    axeId,
    points: axes.map(({ theme, angle }) => {
      const ratio = axeData.find(({ x }) => x === theme._id)?.y ?? 0;
      return getPointAt(centre, angle, radius * Math.min(1, Math.max(0, ratio)));
    }),
  }));
  // The drawing is hidden from screen readers, so the labels and what they say are what such a
  // reader gets. In the circles, fill comes after the spread of line, or line's 'none' would win.
  return (
    <View style={{ width, height }}>
      <View style={styles.chart}>
        <Svg viewBox={`0 0 ${width} ${height}`} width={width} height={height} aria-hidden>
          {TICKS.map((tick) => (
            <Circle
              key={tick}
              cx={centre.x}
              cy={centre.y}
              r={radius * tick}
              {...line}
              fill={tick === 1 ? alpha(colors.neutral.$00, 0.1) : 'none'}
            />
          ))}
          {axes.map(({ theme, angle }) => (
            <Path key={theme._id} d={toPath([centre, getPointAt(centre, angle, radius)])} {...line} />
          ))}
          {outlines.map(({ axeId, points }) => (
            <Path
              key={axeId}
              d={toPath(points)}
              fill={alpha(mainColor, 0.2)}
              stroke={mainColor}
              strokeWidth={2}
              strokeLinejoin="round"
            />
          ))}
          {outlines.flatMap(({ axeId, points }) =>
            points.map(({ x, y }, index) => (
              <Circle
                key={`${axeId}-${themesData[index]?._id}`}
                cx={x}
                cy={y}
                r={5}
                fill={mainColor}
                stroke={mainColorText}
                strokeWidth={1}
              />
            )),
          )}
        </Svg>
      </View>
      {axes.map(({ theme, angle }) => (
        <DiagnosticThemeLabel
          key={theme._id}
          theme={theme}
          angle={angle}
          tip={getPointAt(centre, angle, radius + LABEL_GAP)}
          onPress={onTooltipPress}
        />
      ))}
    </View>
  );
};

/**
 * The chart lies under the labels and takes no touches of its own.
 */
const styles = StyleSheet.create({
  chart: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  noGraph: { minHeight: 260, alignItems: 'center', justifyContent: 'center' },
  noGraphText: { maxWidth: 260, textAlign: 'center', ...Look.type.text, color: 'black' },
});
