/*
 * Lets the user set the start and end of a range with two markers over a film strip. While a
 * marker is held, the positions live in dragged and go out through onChange; on release dragged is
 * cleared and onFinish gets the final pair. From then on the markers follow the range prop again,
 * so a caller that doesn't take over the finished range sees them move back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { StripMarker } from './StripMarker';
import { type Range, SECOND_WIDTH, toWidth } from './strip';

interface RangeTrimmerProps {
  readonly range: Range;
  readonly duration: Ms;
  /** Also the shortest range. */
  readonly step: Ms;
  readonly color: string;
  readonly onStart: () => void;
  readonly onChange?: (range: Range) => void;
  readonly onFinish: (range: Range) => void;
}

const LINE = 4;

/** Two markers over the pictures of a film, and what lies between them. */
export const RangeTrimmer = ({
  range,
  duration,
  step,
  color,
  onStart,
  onChange,
  onFinish,
}: RangeTrimmerProps) => {
  const t = useTranslate();
  /** Where the markers are while one of them is held. */
  const [dragged, setDragged] = useState<Range>();
  // The held positions win, so a new range from the caller doesn't show during a drag.
  const [start, end] = dragged ?? range;
  const change = (next: Range): void => {
    setDragged(next);
    onChange?.(next);
  };
  const finish = (next: Range): void => {
    setDragged(undefined);
    onFinish(next);
  };
  // Each marker is limited by the other. With a step of 1000 and a range of 2000 to 5000, the
  // start can go from 0 to 4000 and the end no lower than 3000. If start + step lies beyond the
  // duration, that sum becomes the highest end, so the highest can't fall below the lowest.
  const common = { step, onStart };
  return (
    <View style={styles.layer}>
      <View
        style={[
          styles.selection,
          { left: toWidth(start), width: toWidth(end - start), backgroundColor: color },
        ]}
      />
      <StripMarker
        {...common}
        label={t('global-user:from')}
        value={start}
        lowest={0}
        highest={end - step}
        grip={{ before: 36, after: 8 }}
        onChange={(next) => change([next, end])}
        onFinish={(next) => finish([next, end])}
      >
        <View style={[styles.line, { backgroundColor: color }]} />
        <View style={[styles.handle, styles.before, { backgroundColor: color }]} />
      </StripMarker>
      <StripMarker
        {...common}
        label={t('global-user:to')}
        value={end}
        lowest={start + step}
        highest={Math.max(duration, start + step)}
        grip={{ before: 8, after: 36 }}
        onChange={(next) => change([start, next])}
        onFinish={(next) => finish([start, next])}
      >
        <View style={[styles.line, { backgroundColor: color }]} />
        <View style={[styles.handle, styles.after, { backgroundColor: color }]} />
      </StripMarker>
    </View>
  );
};

/**
 * The layer covers the strip but lets touches beside the markers through. Half the line's width is
 * taken off on the left, so its middle marks the time.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: SECOND_WIDTH,
    pointerEvents: 'box-none',
  },
  selection: { position: 'absolute', top: 0, bottom: 0, opacity: 0.4, pointerEvents: 'none' },
  line: { height: '100%', width: LINE, marginLeft: -LINE / 2, borderRadius: LINE / 2 },
  handle: { position: 'absolute', top: 16, width: 16, height: 28, borderRadius: Look.corner.round },
  before: { left: 24 },
  after: { left: 4 },
});
