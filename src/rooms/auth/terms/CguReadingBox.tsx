import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';

interface CguReadingBoxProps {
  readonly text: string;
  readonly height: number;
  readonly onReadChange: (isRead: boolean) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** The last lines may be cut off and still count as read. */
const END_MARGIN = 20;

/** Tells whether the text has been seen to its end. One that fits is read as it is. */
export const CguReadingBox = ({ text, height, onReadChange, style }: CguReadingBoxProps) => {
  const [boxHeight, setBoxHeight] = useState(height);
  return (
    <ScrollView
      // Reached by keyboard, so that it can be read to its end without a pointer.
      tabIndex={0}
      nestedScrollEnabled
      bounces={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setBoxHeight(nativeEvent.layout.height)}
      onScroll={({ nativeEvent: { layoutMeasurement, contentOffset, contentSize } }) => {
        if (layoutMeasurement.height + contentOffset.y >= contentSize.height - END_MARGIN) onReadChange(true);
      }}
      style={[{ height }, styles.box, style]}
    >
      <View
        onLayout={({ nativeEvent }) => onReadChange(nativeEvent.layout.height <= boxHeight)}
        style={styles.text}
      >
        <MDRenderNative text={text} />
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({ box: { flexGrow: 0 }, text: { padding: 12 } });
