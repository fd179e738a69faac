import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { capitalizeFirstLetter } from '@/design-system/dates/monthGrid';
import { alpha } from '@/design-system/design/colorRules';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

export interface FigureCardProps {
  readonly Icon: IconComponent;
  readonly label: string;
  readonly value: string | number;
  readonly color?: string;
  /** A sentence rather than a number: it takes the whole width. */
  readonly isWide?: boolean;
  /** In a wide card. */
  readonly columns?: 3 | 4;
}

/** Two side by side on the narrowest phones. */
const MIN_WIDTH = 132;

/** Of a date. Where there is less beside the icon, the texts stand below it. */
const TEXT_WIDTH = 100;

/** One figure and what it counts. */
export const FigureCard = ({
  Icon,
  label,
  value,
  color = Look.color.hint,
  isWide = false,
  columns = 4,
}: FigureCardProps) => {
  const { fontScale } = useWindowDimensions();
  return (
    <View
      accessible
      aria-label={`${label}: ${value}`}
      style={[
        styles.card,
        // Less than its share, for the gaps; it grows into the rest.
        {
          flexBasis: isWide ? '100%' : `${90 / columns}%`,
          // A date has room in it, in large letters too.
          minWidth: MIN_WIDTH * fontScale,
          backgroundColor: alpha(color, 0.08),
        },
      ]}
    >
      <View style={styles.disc}>
        <Icon size={18} color={color} weight="fill" />
      </View>
      <View style={[styles.texts, { flexBasis: TEXT_WIDTH * fontScale }]}>
        <Text style={styles.label}>{capitalizeFirstLetter(label)}</Text>
        <Text style={[styles.value, isWide && styles.sentence]}>{value}</Text>
      </View>
    </View>
  );
};

export const FIGURE_COLORS = {
  info: Look.kind.blue,
  success: Look.color.success,
  warning: Look.kind.ochre,
  danger: Look.color.danger,
};

/** Figures side by side, as many as there is room for, in rows of equal length. */
export const FigureGrid = ({ figures }: { readonly figures: readonly FigureCardProps[] }) => (
  <View style={styles.grid}>
    {figures.map((figure) => (
      <FigureCard key={figure.label} columns={figures.length % 3 ? 4 : 3} {...figure} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: {
    flexGrow: 1,
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 6,
    padding: 8,
    borderRadius: Look.corner.field,
  },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  texts: { flexGrow: 1, flexShrink: 1 },
  label: { ...Look.type.hint, color: Look.color.hint },
  value: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  sentence: Look.type.hint,
});
