/*
 * Lays out a list of discussions over an optional composer, inside a view that gives way to the
 * keyboard. `useFollowedEnd` gets the list's ref and returns list props and `goTo`, while a parent
 * scrolls through the handle on `ref`. How a discussion looks is left to `renderDiscussion`, so
 * this component deals with layout and scrolling alone.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import type { Id } from '@/core/model/records/common';
import { Look } from '@/design-system/tokens/look';
import { AboveKeyboard } from './AboveKeyboard';
import { useFollowedEnd } from './useFollowedEnd';

interface DiscussionFrameProps {
  readonly ref?: Ref<DiscussionFrameHandle>;
  readonly discussions: readonly Thread[];
  readonly renderDiscussion: (discussion: Thread) => React.JSX.Element;
  /** Starts at the latest message, and follows what comes. */
  readonly staysAtEnd?: boolean;
  readonly header?: ReactNode;
  readonly empty?: React.JSX.Element;
  readonly composer?: ReactNode;
}

export interface DiscussionFrameHandle {
  readonly scrollToEnd: () => void;
  readonly scrollToStart: () => void;
  /** Shows one of the discussions, wherever it stands. */
  readonly scrollTo: (discussionId: Id) => void;
}

/** A row that was never drawn has no place yet. */
const DRAWING = 300;

/** Messages that scroll over the field in which the next one is written. */
export const DiscussionFrame = ({
  ref,
  discussions,
  renderDiscussion,
  staysAtEnd = false,
  header,
  empty,
  composer,
}: DiscussionFrameProps) => {
  const list = useRef<FlatList<Thread>>(null);
  const { goTo, listProps } = useFollowedEnd(list, staysAtEnd);
  // Without a dependency list the handle is rebuilt at each render, so `scrollTo` searches the
  // current `discussions`. An empty dependency list would tie it to those of the first render.
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => goTo('end'),
    scrollToStart: () => goTo('start'),
    scrollTo: (discussionId) => {
      const index = discussions.findIndex(({ _id }) => _id === discussionId);
      // An unknown id gives -1 and nothing moves. `viewOffset` leaves 20 above the row, so it does
      // not stick to the upper edge.
      if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: 20 });
    },
  }));
  return (
    <AboveKeyboard style={styles.frame}>
      <FlatList
        ref={list}
        data={discussions}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => renderDiscussion(item)}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={header ? <View style={styles.header}>{header}</View> : undefined}
        ListEmptyComponent={empty}
        {...listProps}
        onScrollToIndexFailed={({ index, averageItemLength }) => {
          // Jumps to an estimate first, so that the rows near the target get drawn: an average
          // length of 80 and index 12 give offset 960.
          list.current?.scrollToOffset({ offset: averageItemLength * index });
          // The exact scroll waits until those rows have had time to be laid out. The list may be
          // unmounted by then, hence the `?.`.
          setTimeout(() => list.current?.scrollToIndex({ index, viewOffset: 20 }), DRAWING);
        }}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={10}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      {composer ? <View style={styles.composer}>{composer}</View> : null}
    </AboveKeyboard>
  );
};

/**
 * Stands outside the component to remain one and the same type. Defined inline, it would be a new
 * type at each render, and the separators would be mounted anew.
 */
const Gap = () => <View style={styles.gap} />;

/**
 * `flexGrow` lets the content fill the list when there are few rows or none; `flexShrink` lets a
 * tall composer give way when the frame gets short.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'white' },
  list: { flex: 1 },
  content: { flexGrow: 1, padding: 14 },
  header: { marginBottom: 14 },
  gap: { height: 18 },
  composer: {
    flexShrink: 1,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
});
