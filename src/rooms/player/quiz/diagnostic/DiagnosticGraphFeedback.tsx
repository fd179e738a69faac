/*
 * Puts one slide per attempt in a horizontal pager, with a row of dots below when there are
 * several. Scrolling is the one source of the current index: a dot only scrolls the pager, and the
 * scroll events then move the mark. The index also tells each slide whether it is near the one in
 * view. All sizes come from the window, so the slides and the pager agree on one width.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { getWindowDimensions, isLargeScreen } from '@/core/context/appContextSelectors';
import type { Design } from '@/core/model/records/organisation';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { DiagnosticSlide } from './DiagnosticSlide';
import type { Theme } from './diagnosticFigures';
import { TOOLTIP_HEIGHT, TOOLTIP_WIDTH } from './radarGeometry';

interface DiagnosticGraphFeedbackProps {
  /**
   * Handed to each slide as it is; the attempts differ by record, not by quiz.
   */
  readonly quizz: Quizz | readonly Quizz[];
  /** The newest attempt first. */
  readonly lessonsActive: readonly LessonActive[];
  readonly design: Design;
  readonly showAnalysisScreen: boolean;
  readonly onTooltipPress: (theme: Theme) => void;
}

const LARGEST_GRAPH = 550;
const SMALLEST_GRAPH = 270;
/** The theme names stand beside the graph, and are wider than they are high. */
const SIDE_ROOM = 2 * (TOOLTIP_WIDTH - TOOLTIP_HEIGHT);

/** The attempts side by side, one in view. */
export const DiagnosticGraphFeedback = ({
  quizz,
  lessonsActive,
  design,
  showAnalysisScreen,
  onTooltipPress,
}: DiagnosticGraphFeedbackProps) => {
  const window = useAppSelector(getWindowDimensions);
  const isLarge = useAppSelector(isLargeScreen);
  // Follows the scroll offset divided by the slide width, rounded. With slides of 400, an offset
  // of 180 still gives 0 and 220 gives 1, so the mark changes halfway. Slides at most one step
  // away from it get isNear.
  const [current, setCurrent] = useState(0);
  const scrollRef = useRef<ScrollViewInstance>(null);
  // Half the window's height on a large screen, a third on others, held between the two limits. A
  // large window 900 high gives 450; a small one 700 high would give about 233 and so gets 270.
  const graphHeight = Math.min(LARGEST_GRAPH, Math.max(SMALLEST_GRAPH, window.height / (isLarge ? 2 : 3)));
  // The pager has this same width, because pagingEnabled moves by the width of the scroll view. If
  // the two differed, slides would stop out of place and the index and the dots' targets would
  // drift.
  const slideWidth = Math.min(graphHeight + SIDE_ROOM, window.width);

  return (
    <View style={styles.column}>
      <ScrollView
        ref={scrollRef}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / slideWidth))}
        style={[styles.carousel, { width: slideWidth }]}
      >
        {lessonsActive.map((record, index) => (
          <DiagnosticSlide
            key={record.clientId}
            quizz={quizz}
            record={record}
            design={design}
            width={slideWidth}
            graphHeight={graphHeight}
            showAnalysisScreen={showAnalysisScreen}
            isNear={Math.abs(index - current) <= 1}
            onTooltipPress={onTooltipPress}
          />
        ))}
      </ScrollView>
      {lessonsActive.length > 1 && (
        <View style={styles.dots}>
          {lessonsActive.map(({ clientId, startDate }, index) => (
            <Pressable
              key={clientId}
              role="button"
              aria-label={`${index + 1} / ${lessonsActive.length}, ${dayjs(startDate).format('LL')}`}
              aria-current={index === current ? 'true' : undefined}
              onPress={() => scrollRef.current?.scrollTo({ x: index * slideWidth, animated: true })}
              style={styles.dotArea}
            >
              <View style={[styles.dot, index === current && styles.currentDot]} />
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
};

/**
 * Without flexGrow 0 the pager could take up spare height in the column. The dot is 16 wide but
 * sits in a pressable area of 44, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  carousel: { flexGrow: 0 },
  dots: { flexDirection: 'row' },
  dotArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 16, height: 16, borderRadius: Look.corner.round, backgroundColor: 'rgb(221, 221, 221)' },
  currentDot: { backgroundColor: Look.kind.blue },
});
