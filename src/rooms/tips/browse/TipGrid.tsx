import { type ReactElement, useState } from 'react';
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native';
import { ITEM_WIDTH, TipsVerticalCardItem } from '@/common/cards/tips/TipsVerticalCardItem';
import type { Tip } from '@/core/model/records/tips';
import { getGridLayout } from './gridLayout';

interface TipGridProps {
  readonly tips: readonly Tip[];
  readonly ListHeaderComponent?: ReactElement;
  readonly ListEmptyComponent?: ReactElement;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
}

/** As many tip cards beside each other as there is room for. */
export const TipGrid = ({
  tips,
  ListHeaderComponent,
  ListEmptyComponent,
  contentContainerStyle,
}: TipGridProps) => {
  const [width, setWidth] = useState(0);
  const { columns, cardWidth, margin, side } = getGridLayout(width, ITEM_WIDTH);
  return (
    <View
      style={{ flex: 1 }}
      // A page that is hidden for a while has no width: it keeps the cards as they were.
      onLayout={({ nativeEvent }) => nativeEvent.layout.width && setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <FlatList
          // A list can't change its columns.
          key={columns}
          data={tips}
          keyExtractor={({ cid }) => cid}
          numColumns={columns}
          initialNumToRender={5}
          maxToRenderPerBatch={5}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          ListHeaderComponent={ListHeaderComponent}
          ListEmptyComponent={ListEmptyComponent}
          contentContainerStyle={[
            { flexGrow: 1, paddingHorizontal: side, paddingVertical: 16 - margin / 2 },
            contentContainerStyle,
          ]}
          renderItem={({ item }) => (
            <TipsVerticalCardItem tip={item} width={cardWidth} style={{ margin: margin / 2 }} />
          )}
        />
      )}
    </View>
  );
};
