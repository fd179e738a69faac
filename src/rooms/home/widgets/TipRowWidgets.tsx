/*
 * Feeds two horizontal rows of cards from the store, one with colleagues' tips and one with
 * product sheets. Both use the same row component and the same limit by screen size, pass on their
 * whole list, and open their own full page from "show more".
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { TipsRowWithTitle } from '@/common/cards/tips/TipsRowWithTitle';
import { goToProductSheetList, goToViewTipsPage } from '@/common/navigation/navigationThunks';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isWidgetTipsActive } from '@/core/context/configuration/homeConfig';
import { isUgcEnabled } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getTipsListSortByDateAndCompleted } from '@/core/model/tip/learnerTips';
import { getProductSheetListSortedByCreationDate } from '@/core/model/tip/tipSections';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * One shared array: a new one on each call would look like a change to useAppSelector and redraw
 * the row after every action.
 */
const NONE: readonly Tip[] = [];
const MOST_ON_LARGE_SCREENS = 9;
const MOST_ON_SMALL_SCREENS = 6;

/** What colleagues share; what the learner has not seen yet comes first. */
const selectTips = (state: AppState): readonly Tip[] =>
  isWidgetTipsActive(state) && isUgcEnabled(state) ? getTipsListSortByDateAndCompleted(state) : NONE;

/**
 * Nine cards on large screens, six on others.
 */
const getMostCards = (state: AppState): number =>
  isLargeScreen(state) ? MOST_ON_LARGE_SCREENS : MOST_ON_SMALL_SCREENS;

interface WidgetProps {
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * With either switch off, the row is still rendered, but with an empty list. The title is left to
 * the row.
 */
export const TipsHorizontalScrollWidget = ({ style }: WidgetProps) => {
  const dispatch = useAppDispatch();
  return (
    <TipsRowWithTitle
      tips={useAppSelector(selectTips)}
      maxNbrOfItems={useAppSelector(getMostCards)}
      onShowMorePress={() => dispatch(goToViewTipsPage())}
      containerStyle={style}
    />
  );
};

/**
 * The two switches in selectTips are not asked here, so they do not empty this row.
 */
export const ProductSheetsHorizontalScrollWidget = ({ style }: WidgetProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  return (
    <TipsRowWithTitle
      title={t('global-user:productSheets.title')}
      tips={useAppSelector(getProductSheetListSortedByCreationDate)}
      maxNbrOfItems={useAppSelector(getMostCards)}
      onShowMorePress={() => dispatch(goToProductSheetList())}
      containerStyle={style}
    />
  );
};
