import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import type { Id } from '@/core/model/records/common';
import { Look } from '@/design-system/tokens/look';
import { AboveKeyboard } from './AboveKeyboard';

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

/** So close to the end, one reads the latest message. */
const NEAR = 80;

/** Rows are drawn as they come into view, and reach their height in steps. */
const SETTLING = 300;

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
  /** The list's new row has its place only after it was drawn. */
  const target = useRef<'start' | 'end' | undefined>(staysAtEnd ? 'end' : undefined);
  /** Whoever reads what was said before is not torn away by the next message. */
  const isReadingBack = useRef(false);
  const lastOffset = useRef(0);
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => {
      target.current = 'end';
      isReadingBack.current = false;
    },
    scrollToStart: () => {
      target.current = 'start';
    },
    scrollTo: (discussionId) => {
      const index = discussions.findIndex(({ _id }) => _id === discussionId);
      if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: 20 });
    },
  }));
  const showTarget = (): void => {
    if (target.current === 'start') list.current?.scrollToOffset({ offset: 0 });
    if (target.current === 'end') list.current?.scrollToEnd({ animated: !staysAtEnd });
  };
  const noticeScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isNearEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR;
    if (isNearEnd) isReadingBack.current = false;
    // Only a hand scrolls up; the list itself goes to its end.
    else if (contentOffset.y < lastOffset.current) isReadingBack.current = true;
    lastOffset.current = contentOffset.y;
  };
  const follow = (): void => {
    if (!target.current || (staysAtEnd && isReadingBack.current)) return;
    showTarget();
    if (staysAtEnd) return;
    // The list learns the new height of a row after its content has grown: only then it knows where its end is.
    setTimeout(() => {
      showTarget();
      target.current = undefined;
    }, SETTLING);
  };
  return (
    <AboveKeyboard style={styles.frame}>
      <FlatList
        ref={list}
        data={discussions}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => renderDiscussion(item)}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={header ? <View style={styles.header}>{header}</View> : null}
        ListEmptyComponent={empty}
        onContentSizeChange={follow}
        onScroll={staysAtEnd ? noticeScroll : undefined}
        scrollEventThrottle={16}
        onScrollToIndexFailed={({ index, averageItemLength }) => {
          list.current?.scrollToOffset({ offset: averageItemLength * index });
          setTimeout(() => list.current?.scrollToIndex({ index, viewOffset: 20 }), SETTLING);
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

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'white' },
  list: { flex: 1 },
  content: { flexGrow: 1, padding: 14 },
  header: { marginBottom: 14 },
  gap: { height: 18 },
  composer: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
});
