/*
 * Draws a number of points in a small rounded pill, with the colours left to the caller. The unit
 * is shown in its short form, while the label for screen readers uses the full one.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';

interface PointsPillProps {
  readonly points?: number;
  readonly color?: string;
  readonly textColor?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Missing points count as 0. The caller's style comes last and so wins over the pill's own, also
 * over its background colour.
 */
export const PointsPill = ({ points = 0, color, textColor, style }: PointsPillProps) => {
  const t = useTranslate();
  return (
    <View style={[styles.pill, { backgroundColor: color }, style]}>
      <Text
        allowFontScaling={false}
        aria-label={`${points} ${t('global-user:point', { count: points })}`}
        style={[styles.text, { color: textColor }]}
      >
        {points} {t('global-user:pointShort', { count: points })}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    minHeight: 22,
    paddingHorizontal: 10,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
  },
  text: { fontWeight: 'bold', fontSize: 12 },
});
