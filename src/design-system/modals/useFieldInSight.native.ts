import { useRef } from 'react';
import { type ScrollView, type ScrollViewProps, TextInput } from 'react-native';

/** A field's frame and what its validation says stand around the text. */
const ROOM_BELOW = 28;

/** Scrolls to the field in which somebody types, also when the keyboard has taken a part of the view. */
export const useFieldInSight = () => {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const isTyping = useRef(false);

  const showField = (): void => {
    const field = isTyping.current ? TextInput.State.currentlyFocusedInput() : null;
    const view = scroller.current?.getNativeScrollRef();
    if (!field || !view) return;
    view.measureInWindow((_left, top, _width, height) =>
      field.measureInWindow((_fieldLeft, fieldTop, _fieldWidth, fieldHeight) => {
        const hidden = fieldTop + fieldHeight + ROOM_BELOW - (top + height);
        if (hidden > 0) scroller.current?.scrollTo({ y: offset.current + hidden });
      }),
    );
  };
  const props: ScrollViewProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onLayout: showField,
    // From one field to the next the keyboard stays.
    onFocus: () => {
      isTyping.current = true;
      showField();
    },
    onBlur: () => {
      isTyping.current = false;
    },
  };
  return { ref: scroller, ...props };
};
