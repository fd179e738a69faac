/*
 * Lays titled lists out in a horizontal row that snaps from one to the next. The window's width
 * gives the page width and the snap step, and the scroll offset divided by that step gives the
 * current page, whose title alone is visible. A single page fills the width between the gutters
 * and does not scroll.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';

interface Page {
  /**
   * Also the React key of its page, so no two pages in a row may share one.
   */
  readonly title: string;
  readonly content: ReactNode;
  readonly onShowMorePress: () => void;
  readonly nbrOfRemainingItems?: number;
}

export const GUTTER = 16;
/** How much of the next page's cards looks in at the edge. */
const PEEK = 24;

/** Phones: titled lists side by side, one page each. */
export const PageRow = ({ pages }: { readonly pages: readonly Page[] }) => {
  const mainColor = useAppSelector(getMainColor);
  const { width } = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  const hasMore = pages.length > 1;
  // In a window 390 wide with two pages: 390 - 32 - 24 = 334. The first page then spans 16 to 350,
  // the next starts at 366 and shows 24.
  const pageWidth = width - 2 * GUTTER - (hasMore ? PEEK : 0);
  // The gap belongs to the step: without it each snap would stop 16 further off its page.
  const step = pageWidth + GUTTER;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={step}
      decelerationRate="fast"
      scrollEnabled={hasMore}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / step))}
      contentContainerStyle={styles.pages}
    >
      {pages.map(({ title, content, ...titleProps }, index) => (
        <View key={title} style={{ width: pageWidth }}>
          {/* Of a title at the edge only some letters would show. */}
          <View style={index !== current && styles.faded}>
            <TitleWithShowMore title={title} color={mainColor} {...titleProps} />
          </View>
          {content}
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  pages: { paddingHorizontal: GUTTER, paddingBottom: 4, gap: GUTTER },
  faded: { opacity: 0 },
});
