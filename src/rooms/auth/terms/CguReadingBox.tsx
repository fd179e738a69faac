import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { verticalGradient } from '@/design-system/design/verticalGradient';

interface CguReadingBoxProps {
  readonly text: string;
  /** The least. It takes what the page has left. */
  readonly height: number;
  /** There is more below, which has to be seen. */
  readonly isUnread: boolean;
  readonly onReadChange: (isRead: boolean) => void;
}

/** The last lines may be cut off and still count as read. */
const END_MARGIN = 20;

const fade = verticalGradient('rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)');

/** Tells whether the text has been seen to its end. One that fits is read as it is. */
export const CguReadingBox = ({ text, height, isUnread, onReadChange }: CguReadingBoxProps) => {
  const [heights, setHeights] = useState({ box: 0, text: 0 });
  const measure = (change: Partial<typeof heights>): void => {
    const next = { ...heights, ...change };
    setHeights(next);
    if (next.box && next.text) onReadChange(next.text <= next.box);
  };
  return (
    <View style={[styles.box, { flexBasis: height }]}>
      <ScrollView
        // Reached by keyboard, so that it can be read to its end without a pointer.
        tabIndex={0}
        nestedScrollEnabled
        bounces={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => measure({ box: nativeEvent.layout.height })}
        onScroll={({ nativeEvent: { layoutMeasurement, contentOffset, contentSize } }) => {
          if (layoutMeasurement.height + contentOffset.y >= contentSize.height - END_MARGIN)
            onReadChange(true);
        }}
        style={StyleSheet.absoluteFill}
      >
        <View
          onLayout={({ nativeEvent }) => measure({ text: nativeEvent.layout.height })}
          style={styles.text}
        >
          <MDRenderNative text={text} />
        </View>
      </ScrollView>
      {isUnread && <View style={[styles.fade, fade]} />}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 0 },
  text: { padding: 12 },
  fade: { position: 'absolute', bottom: 0, start: 0, end: 0, height: 56, pointerEvents: 'none' },
});
