/*
 * Floats a small pill with a spinner and a text over the foot of a list while loading lasts, and
 * renders nothing otherwise. It takes no room of its own, so the list has to add
 * BOTTOM_LOADER_ROOM under its last row to keep that row readable.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Room that a list leaves under its last row. */
export const BOTTOM_LOADER_ROOM = 80;

/** Results are there already; better ones may follow. */
export const BottomLoader = ({ isLoading }: { readonly isLoading: boolean }) => {
  const t = useTranslate();
  // Stays below the hook, since React needs the same hooks in each render.
  if (!isLoading) return null;
  const label = t('global-user:loadingSearch');
  return (
    <View role="progressbar" aria-label={label} style={styles.place}>
      <View style={styles.pill}>
        <ActivityIndicator size="small" color={Look.color.hint} />
        <Text style={styles.text}>{label}</Text>
      </View>
    </View>
  );
};

/**
 * The place spans the whole width to centre the pill, so pointerEvents is none: touches reach the
 * rows underneath.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 20, start: 0, end: 0, alignItems: 'center', pointerEvents: 'none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: Look.corner.card,
    backgroundColor: 'rgba(255, 255, 255, 0.96)',
    boxShadow: '0 2px 12px rgba(16, 11, 45, 0.16)',
  },
  text: { ...Look.type.hint, fontWeight: '600', color: Look.color.hint },
});
