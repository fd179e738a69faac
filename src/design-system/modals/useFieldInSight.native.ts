import { useRef } from 'react';
import { type ScrollViewInstance, type ScrollViewProps, TextInput } from 'react-native';

/** A field's frame stands around the text, and below it what its validation says. */
const ROOM_ABOVE = 14;
const ROOM_BELOW = 28;

interface Span {
  readonly top: number;
  readonly height: number;
}

/** How far to scroll until a field can be seen in a view. Where not all of it fits, its end counts: there one writes. */
const getDistance = (field: Span, view: Span): number => {
  const above = field.top - ROOM_ABOVE - view.top;
  const below = field.top + field.height + ROOM_BELOW - view.top - view.height;
  if (field.height + ROOM_ABOVE > view.height) return Math.max(0, below);
  return Math.min(above, Math.max(0, below));
};

/** Scrolls to the field in which somebody types, also when the keyboard has taken a part of the view. */
export const useFieldInSight = () => {
  const scroller = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const isTyping = useRef(false);

  const showField = (): void => {
    const field = isTyping.current ? TextInput.State.currentlyFocusedInput() : null;
    const view = scroller.current?.getNativeScrollRef();
    if (!field || !view) return;
    view.measureInWindow((_left, top, _width, height) =>
      field.measureInWindow((_fieldLeft, fieldTop, _fieldWidth, fieldHeight) => {
        const distance = getDistance({ top: fieldTop, height: fieldHeight }, { top, height });
        if (distance) scroller.current?.scrollTo({ y: offset.current + distance });
      }),
    );
  };
  const props: ScrollViewProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onLayout: showField,
    // What is wrong with the field before is said when it is left.
    onContentSizeChange: showField,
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
