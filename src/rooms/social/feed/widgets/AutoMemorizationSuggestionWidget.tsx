/*
 * Builds a feed card whose body, when pressed, dispatches the thunk that opens the memorize page.
 * Of the feed item it reads only `actions.createdAt`, which the wrapper shows as the date; the
 * texts come from translations. The main color from the store ties the drawing together: it tints
 * the ground, the pattern, the icon and the label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { goToMemorize } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { TvlMemorizeIcon } from '@/design-system/icons/product/TvlMemorizeIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { MemoryPattern } from './MemoryPattern';
import type { FeedWidgetProps } from './types';
import { WidgetsWrapper } from './WidgetsWrapper';

/** Invites to practise what was learned. */
export const AutoMemorizationSuggestionWidget = ({ actions }: FeedWidgetProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // The pattern needs a color to write into its SVG text, so it is left out while this is empty;
  // ground, icon and label are rendered either way.
  const mainColor = useAppSelector(getMainColor);
  return (
    <WidgetsWrapper
      title={t('global-user:timelineWidgets.auto-memorization-suggestion.title')}
      date={actions.createdAt}
      isTitleStrong
      onPress={() => dispatch(goToMemorize())}
    >
      <View style={[styles.ground, { backgroundColor: alpha(mainColor, 0.08) }]}>
        {mainColor && <MemoryPattern color={mainColor} />}
        <View style={styles.card}>
          <TvlMemorizeIcon size={44} color={mainColor} />
          <Text style={[styles.label, { color: mainColor }]}>{t('global-user:memorize.title')}</Text>
        </View>
      </View>
    </WidgetsWrapper>
  );
};

/**
 * The pattern is positioned absolutely and adds no height, so card and padding give the ground its
 * size, and `overflow` cuts the pattern off at the rounded corners.
 */
const styles = StyleSheet.create({
  ground: {
    alignItems: 'center',
    paddingVertical: 50,
    borderRadius: Look.corner.field,
    overflow: 'hidden',
  },
  card: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 24,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  label: { ...Look.type.hint, fontWeight: 'bold' },
});
