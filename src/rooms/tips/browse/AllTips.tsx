/*
 * Lists the tips from the date and completion selector in one grid, asks for fresh ones on use,
 * and leaves room below for the creation button.
 */
import { getTipsListSortByDateAndCompleted } from '@/core/model/tip/learnerTips';
import { useAppSelector } from '@/core/store/hooks';
import { NoTips } from './NoTips';
import { ROOM_FOR_BUTTON } from './roomForButton';
import { TipGrid } from './TipGrid';
import { useFreshTips } from './useFreshTips';

export const AllTips = () => {
  useFreshTips();
  return (
    <TipGrid
      tips={useAppSelector(getTipsListSortByDateAndCompleted)}
      ListEmptyComponent={<NoTips />}
      contentContainerStyle={{ paddingBottom: ROOM_FOR_BUTTON }}
    />
  );
};
