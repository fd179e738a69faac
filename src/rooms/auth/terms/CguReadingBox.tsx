import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { verticalGradient } from '@/design-system/design/verticalGradient';
import { useIsFlatWindow } from '@/rooms/auth/login/frame/useWindowRoom';

interface CguReadingBoxProps {
  readonly text: string;
  /** There is more below, which has to be seen. */
  readonly isUnread: boolean;
  readonly onReadChange: (isRead: boolean) => void;
}

/** The last lines may be cut off and still count as read. */
const END_MARGIN = 20;

const fade = verticalGradient('rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)');

/** However little room the page has: nobody can agree to what they can't read. The page scrolls then. */
const useLeastHeight = (): number => {
  const isSmall = useAppSelector(isSmallScreen);
  const isFlat = useIsFlatWindow();
  return isSmall || isFlat ? 190 : 240;
};

/** Tells whether the text has been seen to its end. One that fits is read as it is. */
export const CguReadingBox = ({ text, isUnread, onReadChange }: CguReadingBoxProps) => {
  // Both are often measured before anything is drawn again.
  const heights = useRef({ box: 0, text: 0 });
  const measure = (change: Partial<typeof heights.current>): void => {
    heights.current = { ...heights.current, ...change };
    const { box, text: textHeight } = heights.current;
    if (box && textHeight) onReadChange(textHeight <= box);
  };
  return (
    <View style={[styles.box, { minHeight: useLeastHeight() }]}>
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
  // It takes what the page has left, and leaves room for the answer below it.
  box: { flexGrow: 1 },
  text: { padding: 12 },
  fade: { position: 'absolute', bottom: 0, start: 0, end: 0, height: 56, pointerEvents: 'none' },
});
